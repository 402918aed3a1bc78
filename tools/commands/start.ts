import { bundle } from "@sandbox/bundle.js";
import { buildFirstScreen } from "@sandbox/content/build/buildContent";
import { buildInParts } from "../build/ensureClient";
import { contentOnDemand } from "../build/ensureContent";
import { comesLast, PLAY_CLIENT } from "../build/partsOfPlay";
import { serve } from "../serve";

export default async function start(): Promise<void> {
  const client = buildInParts();
  const content = contentOnDemand();
  // The game has much to load before it needs its code.
  const prepareSite = async () => ({
    client: PLAY_CLIENT,
    prepareClient: (path: string) => (comesLast(path) ? client.whole : client.firstFight),
    prepareResource: await content,
  });
  const loadServer = async () => import(await bundle("sandbox/server/runtime/bundledServer.ts"));
  // If the first screen has a fault of its own, it shows with all the rest.
  const firstScreen = Promise.all([client.firstScreen, Promise.any([buildFirstScreen(), content])]);
  await Promise.all([serve(prepareSite, loadServer, firstScreen), client.whole]);
}
