import { ensureChromium } from "../../tools/browser/chromium";
import { ensureClient } from "../../tools/build/ensureClient";
import { ensureContent } from "../../tools/build/ensureContent";

export default async function globalSetup(): Promise<void> {
  await Promise.all([ensureChromium(), ensureContent(), ensureClient("journeys")]);
}
