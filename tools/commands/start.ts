import { ensureClient } from "../build/ensureClient";
import { ensureContent } from "../build/ensureContent";
import { serve } from "../serve";

export default async function start(): Promise<void> {
  const [client] = await Promise.all([ensureClient("sandbox"), ensureContent()]);
  await serve({ client });
}
