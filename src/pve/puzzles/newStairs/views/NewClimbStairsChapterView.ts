/*
 * Lays four level items up a hill, joined by three path pictures, and fills them from the finished
 * count. The skin only builds the parts; updateView fills them when the page starts and again on
 * the activity events. The reward box belongs to the sub-chapter that the player comes to next,
 * even when that lies in another chapter than the one shown.
 */
import { ACTIVITY_EVENTS } from "@/activity/frame/activityRedPoint";
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, page, pill, spacing } from "@/widgets/theme";
import { ClimbStairsBoxPop } from "../../views/ClimbStairsBoxPop";
import { finishedCount, tierOf } from "../newStairs";
import { finishedBefore, SUB_CHAPTERS, subChapterAfter } from "../rules";
import { NewClimbStairsLevelItem } from "./NewClimbStairsLevelItem";

/** From the foot of the hill to its top. */
const PLACES = [
  { left: 20, bottom: 0 },
  { right: 20, bottom: 130 },
  { left: 20, bottom: 270 },
  { right: 20, bottom: 410 },
];
/**
 * One fewer than PLACES, as each joins a place to the one above it. The negative scaleX mirrors
 * the middle path, which leads back to the other side.
 */
const LINES = [
  { horizontalCenter: 0, bottom: 70, scaleX: 1 },
  { horizontalCenter: 0, bottom: 205, scaleX: -1 },
  { horizontalCenter: 0, bottom: 345, scaleX: 1 },
];

const chapterSkin = skin("NewClimbStairsChapterView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const boxBtn = awardBox({ label: Language.getString("public107") });
  const line = LINES.map((place) => image("", { ...place, width: 210, height: 110 }));
  const levelItems = PLACES.map((place) => new NewClimbStairsLevelItem().set(place));
  const root = page(
    { gap: spacing.sm },
    row(boxBtn, spacer(), pill(timeLab)),
    group({ flex: 1 }, group({ ...FILL, bottom: 20 }, ...line, ...levelItems)),
    caption("newclimb_how", { textAlign: "center" }),
  );
  return { root, parts: { timeLab, boxBtn, line, levelItems } };
});

/** A chapter's four sub-chapters, and how far the player has come. */
export class NewClimbStairsChapterView extends BaseUI<PartsOf<typeof chapterSkin>> {
  constructor(private readonly chapter: number) {
    super("NewClimbStairsChapterView", chapterSkin);
  }

  protected override initData(): void {
    // The tier is looked up at the tap, so the popup shows what is next by then.
    this.onTap(this.parts.boxBtn, () =>
      App.ui.popup(null, ClimbStairsBoxPop, null, this.nextTier?.rewardGoodsList ?? []),
    );
    this.refreshOn(ACTIVITY_EVENTS, this.updateView);
    this.updateView();
  }

  /** Of the sub-chapter that the player comes to next. */
  private get nextTier(): FunnyBagVo | undefined {
    return tierOf(subChapterAfter(finishedCount()));
  }

  private updateView(): void {
    const { timeLab, boxBtn, line, levelItems } = this.parts;
    const { chapter } = this;
    // In chapter 2 with 6 finished this is 6 - 4 = 2: the first two paths get picture 2, the third
    // picture 1. It is negative for a chapter not yet reached and above 4 for one left behind,
    // which gives no path or all of them.
    const walked = finishedCount() - finishedBefore({ chapter, stype: 1 });
    showTimeLeft(timeLab, App.funny.getNewClimbStairsVo());
    boxBtn.visible = this.nextTier !== undefined;
    for (const index of sequence(SUB_CHAPTERS)) {
      levelItems[index]?.show({ chapter, stype: index + 1 });
      // Four indices meet three paths, so the last one finds none and sets nothing.
      line[index]?.set({ source: `newclimbstairs_json.ncs_path_${walked > index ? 2 : 1}_png` });
    }
  }
}
