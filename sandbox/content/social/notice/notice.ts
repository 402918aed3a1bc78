/*
 * Gives the line that announces the top player's login, with a place for the name.
 */
import { defineContent } from "../../build/defineContent";

export default defineContent({ texts: { login_tip: "第一高手「{}」上线" } });
