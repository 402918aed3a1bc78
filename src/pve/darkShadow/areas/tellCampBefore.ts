import { showTip } from "@/core/common/notices";
import { Language } from "@/core/text/Language";

/** Says which camp must be cleared before that of a chapter. */
export const tellCampBefore = (chapter: number): void => showTip("dsa_9", Language.getString(`dsa_20_${chapter - 1}`));
