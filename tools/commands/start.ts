import { ensureClient } from "../build/ensureClient";
import { contentOnDemand } from "../build/ensureContent";
import { serve } from "../serve";

export default async function start(): Promise<void> {
  await serve(async () => {
    const [client, prepareResource] = await Promise.all([ensureClient("sandbox"), contentOnDemand()]);
    return { client, prepareResource };
  });
}
