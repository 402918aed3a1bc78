/*
 * Gets the browser, the game's content and the client build ready, all at once, before the first
 * journey runs.
 */
import { ensureChromium } from "../../tools/browser/chromium";
import { ensureClient } from "../../tools/build/ensureClient";
import { ensureContent } from "../../tools/build/ensureContent";

export default async function globalSetup(): Promise<void> {
  const isPictured = process.env.SWEEP_SHOTS_DIR !== undefined;
  await Promise.all([ensureChromium(), ensureContent(!isPictured), ensureClient("journeys")]);
}
