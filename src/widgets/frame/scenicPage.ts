import { COVER, FILL, type Group, group, image } from "@/engine";
import { page } from "../theme";
import { sceneryName } from "./sceneryName";

/** A `page` before a landscape of its own, in a frame whose background is always plain. */
export function scenicPage(scenery: string, ...content: Parameters<typeof page>): Group {
  return group(FILL, image({ ...COVER, source: sceneryName(scenery) }), page(...content));
}
