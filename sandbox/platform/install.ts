/*
 * Makes the browser SDK the global `vyrPlatSdk`, which `patientLogin.ts` needs on loading.
 */
import { browserSdk } from "./browserSdk";

globalThis.vyrPlatSdk = browserSdk;
