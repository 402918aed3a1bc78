/*
 * Features one function and lists the rewards of all enabled previews that have any. A function
 * chosen through preData comes before the next one to open, and the whole view is rebuilt whenever
 * a reward or chapter event arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { PreviewMsgProxy } from "@/core/switches/PreviewMsgProxy";
import { previewIconURL } from "@/core/switches/previewIconURL";
import { canTakePreviewReward, type FunctionPreview } from "@/core/switches/rules";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { allPreviews, nextPreview } from "../previews";
import { funcRewardSkin } from "./FuncRewardView.skin";

/** The next function to open, and the rewards for reaching each. */
export class FuncRewardView extends BaseUI<PartsOf<typeof funcRewardSkin>> {
  private featured: FunctionPreview | undefined;

  constructor() {
    super("FuncRewardView", funcRewardSkin);
  }

  /** @param switchId A function to show in place of the next one. */
  preData(switchId?: number): void {
    // Finds nothing when no id is given or the function is not enabled, and the view then features
    // the next one.
    this.featured = allPreviews().find((preview) => preview.switchId === switchId);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FUN_OPEN_GET, GEvent.CHAPTER_CHANGE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { fucIcon, nameTxt, chapterTxt, descTxt, rewardList } = this.parts;
    const next = this.featured ?? nextPreview();
    // There is no next preview only when no function with a preview is enabled, so the list would
    // be empty too.
    if (!next) return;
    fucIcon.source = previewIconURL(next.curl);
    nameTxt.text = next.name;
    // Reaching the chapter is enough: a function of chapter 12 is still ahead at 11 and counts as
    // opened at 12.
    chapterTxt.text = Language.getString(
      next.chapter > App.playerVo.chapter ? "public044" : "func_opened",
      next.chapter,
    );
    descTxt.richText = next.desc;
    // A preview without rewards gets no row here, though it can still be featured above.
    rewardList.entries = allPreviews()
      .filter(({ rurl }) => rurl)
      .map(claimEntry);
  }
}

/**
 * The chapter is the key both to openDict and to the request, so previews that shared a chapter
 * would share their claimed state.
 */
function claimEntry(preview: FunctionPreview): ClaimEntry {
  const { chapter, name, rurl } = preview;
  return {
    title: Language.getString("func_preview_goal", name),
    rewards: rurl,
    progress: [App.playerVo.chapter, chapter],
    state: claimStateOf(canTakePreviewReward(preview, App.playerVo), Boolean(App.playerVo.openDict[chapter])),
    // This only sends the request. The row changes when one of the events the view listens for
    // rebuilds the list.
    claim: () => PreviewMsgProxy.sendGetFuncOpen(chapter),
  };
}
