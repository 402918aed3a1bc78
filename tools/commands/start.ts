import { bundle } from "@sandbox/bundle.js";
import { ensureClient } from "../build/ensureClient";
import { contentOnDemand } from "../build/ensureContent";
import { serve } from "../serve";

export default async function start(): Promise<void> {
  const prepareSite = async () => {
    const [client, prepareResource] = await Promise.all([ensureClient("sandbox"), contentOnDemand()]);
    return { client, prepareResource };
  };
  const loadServer = async () => import(await bundle("sandbox/server/runtime/bundledServer.ts"));
  await serve(prepareSite, loadServer);
}
