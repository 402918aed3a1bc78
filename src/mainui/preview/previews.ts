import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type FunctionPreview, openConditionsOf } from "@/core/switches/rules";
import { checkIsOpenByType } from "@/core/switches/switchTests";
import { PREVIEW_SWITCH } from "./protocol";

/** The previews of the functions that are enabled, by chapter. */
export function allPreviews(): FunctionPreview[] {
  const previews = TemplateManager.getRows("funcpreviewtemp").filter(({ switchId }) => checkIsOpenByType(switchId));
  return previews.sort((a, b) => a.chapter - b.chapter);
}

/** The next function to open or, once all have, the last. */
export function nextPreview(): FunctionPreview | undefined {
  const previews = allPreviews();
  return previews.find(({ chapter }) => chapter > App.playerVo.chapter) ?? previews.at(-1);
}

/** The previews are for new players: their switch's row names the last chapter that has them. */
export function showsPreviews(): boolean {
  const lastChapter = openConditionsOf(PREVIEW_SWITCH)[0]?.p1;
  return nextPreview() !== undefined && (lastChapter === undefined || App.playerVo.chapter <= Number(lastChapter));
}
