import { bundle } from "@sandbox/bundle.js";
import { buildFirstScreen } from "@sandbox/content/build/buildContent";
import { buildInTwoParts } from "../build/ensureClient";
import { contentOnDemand } from "../build/ensureContent";
import { PLAY_CLIENT } from "../build/twoParts";
import { serve } from "../serve";

export default async function start(): Promise<void> {
  const client = buildInTwoParts();
  const content = contentOnDemand();
  // The game has much to load before it needs its code.
  const prepareSite = async () => ({
    client: PLAY_CLIENT,
    clientIsBuilt: client.whole,
    prepareResource: await content,
  });
  const loadServer = async () => import(await bundle("sandbox/server/runtime/bundledServer.ts"));
  // If the first screen has a fault of its own, it shows with all the rest.
  const firstScreen = Promise.all([client.firstScreen, Promise.any([buildFirstScreen(), content])]);
  await Promise.all([serve(prepareSite, loadServer, firstScreen), client.whole]);
}
