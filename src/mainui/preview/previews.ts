import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { withoutOffers } from "@/core/redpoint/offersMayCall";
import { dotWhile } from "@/core/redpoint/RedDot";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { type FunctionPreview, openConditionsOf } from "@/core/switches/rules";
import { checkIsOpenByType, isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { FUNCTION_PACK_TYPE, PREVIEW_FRAME, PREVIEW_SWITCH } from "./protocol";

/** The previews of the functions that are enabled, by chapter. */
export function allPreviews(): FunctionPreview[] {
  const previews = TemplateManager.getRows("funcpreviewtemp").filter(({ switchId }) => checkIsOpenByType(switchId));
  return previews.sort((a, b) => a.chapter - b.chapter);
}

/** The next function to open or, once all have, the last. */
function nextOf<Row>(rows: readonly Row[], chapterOf: (row: Row) => number): Row | undefined {
  return rows.find((row) => chapterOf(row) > App.playerVo.chapter) ?? rows.at(-1);
}

export const nextPreview = (): FunctionPreview | undefined => nextOf(allPreviews(), ({ chapter }) => chapter);

/** The picture and the words of the buttons that announce the next function. */
export function previewButton(): { picture: string; label: string } | undefined {
  const pack = nextOf(functionPacks(), ({ p2 = 0 }) => p2);
  if (!pack) return undefined;
  return { picture: previewIconURL(pack.icon ?? ""), label: Language.getString("openFunc14", pack.p2 ?? 0) };
}

/** The packs of the functions that are enabled, by chapter. */
export function functionPacks(): GiftPackTemp[] {
  return IndulgenceGiftCate.instance
    .getMasTypeTempByMas(FUNCTION_PACK_TYPE)
    .filter(({ sontype }) => checkIsOpenByType(sontype))
    .sort((a, b) => a.tid - b.tid);
}

/** The previews are for new players: their switch's row names the last chapter that has them. */
export function showsPreviews(): boolean {
  const lastChapter = openConditionsOf(PREVIEW_SWITCH)[0]?.p1;
  return nextPreview() !== undefined && (lastChapter === undefined || App.playerVo.chapter <= Number(lastChapter));
}

/** The dot of the buttons that lead to the previews. */
export const previewDot = withoutOffers(hubRedDot(PREVIEW_FRAME));

/**
 * A reward, or a pack that was bought, may still wait there when the main screen has stopped showing previews. The
 * world screen leads to it.
 */
export const leftPreviewDot = dotWhile(() => isopen(PREVIEW_SWITCH, false) && !showsPreviews(), previewDot);
