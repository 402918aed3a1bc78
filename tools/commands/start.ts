import { bundle } from "@sandbox/bundle.js";
import { buildFirstScreen } from "@sandbox/content/build/buildContent";
import { buildInTwoParts } from "../build/ensureClient";
import { contentOnDemand } from "../build/ensureContent";
import { PLAY_CLIENT } from "../build/twoParts";
import { serve } from "../serve";

export default async function start(): Promise<void> {
  const client = buildInTwoParts();
  const content = contentOnDemand();
  const prepareSite = async () => {
    const [prepareResource] = await Promise.all([content, client.whole]);
    return { client: PLAY_CLIENT, prepareResource };
  };
  const loadServer = async () => import(await bundle("sandbox/server/runtime/bundledServer.ts"));
  // If the first screen has a fault of its own, it shows with all the rest.
  const firstScreen = Promise.all([client.firstScreen, Promise.any([buildFirstScreen(), content])]);
  await serve(prepareSite, loadServer, firstScreen);
}
