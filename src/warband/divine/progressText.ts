import { Language } from "@/core/text/Language";
import { getDexpModeByIndex, getDexpProByIndex } from "./positions";

/** How far into which area a band's score says that it has come. */
export function progressText(score: number): string {
  const area = getDexpModeByIndex(score);
  return area
    ? Language.getString("dexp_progress_at", area.tempName ?? "", getDexpProByIndex(score))
    : Language.getString("dexp_not_set_out");
}
