import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";

/** Rich text: what a reward asks for, and how far that is, green once it is reached. */
export function goalTitle(key: string, value: number, need: number): string {
  return Language.getString(key, need, value >= need ? Color.s4eff28 : Color.sff2d2d, value, need);
}
