import type { RoadMode } from "@/fairy/road/protocol";
import { MODE_BANNER, roadArt } from "@/fairy/road/roadArt";
import type { Tone } from "../../art/color";
import type { Subject } from "../../art/icon";
import type { Picture } from "../../art/picture";
import { banner } from "../../art/recipes/banner";

/** The banner of a mode on the road's home page, as `files` of a content module. */
export function roadMode(
  mode: RoadMode,
  name: string,
  motto: string,
  [subject, tone]: [Subject, Tone],
): Record<string, Picture> {
  return { [roadArt.mode(mode)]: banner(name, subject, tone, { ...MODE_BANNER, subtitle: motto }) };
}
