/*
 * Fills a pop from the player's current chapter and closes it again after four counted heartbeats.
 * Opening it writes the two chapter numbers, then the output rows, then the functions to come, and
 * each step reads the same chapter value. The functions that have just opened are stored on
 * App.openfeatures while the pop fills, and the callback that presents them is registered for its
 * end. The effects are added separately, once the opening animation is complete.
 */
import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { holdGuides } from "@/core/guide/viewReports";
import { SoundIds } from "@/core/sound/SoundIds";
import { previewIconURL } from "@/core/switches/previewIconURL";
import type { FunctionPreview } from "@/core/switches/rules";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { column, type DisplayObject, group, image, type PartsOf, row, skin } from "@/engine";
import { allPreviews } from "@/mainui/preview/previews";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import {
  arrowRight,
  bodyText,
  caption,
  colors,
  gainText,
  heading,
  insetPanel,
  ONE_LINE,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { entersWorldChapter, newlyOpened } from "../chapterAdvance";
import { COMPARED_OUTPUT } from "./outputCell";

/**
 * The x and y also place the burst, so moving the rays moves both effects together.
 */
const RAYS = { x: 14, y: 12, scaleX: 0.8, scaleY: 0.3, alpha: 0.6 };
/** Between the numbers of the two chapters. */
const BURST = { scaleX: 0.24, scaleY: 0.24 };
/**
 * Counted in heartbeats that reach the decrement in countDown, so the pop can stay up longer than
 * this by the clock.
 */
const SHOWN_SECONDS = 4;
/**
 * This many cells are built even when fewer functions are left; the spare ones show the unknown
 * picture.
 */
const FUNCTIONS_SHOWN = 2;
/** The picture of a place for which no function is left. */
const UNKNOWN_ICON = "999";

const resultsPreviewPopSkin = skin("ResultsPreviewPop", () => {
  const lastView = new NumberView();
  const curView = new NumberView();
  // Kept out of the layout so that the effects, which join later, don't push the arrow or the
  // chapter numbers aside.
  const effectGroup = group({ includeInLayout: false });
  const incomeRows = column({ gap: spacing.sm });
  const incomeGroup = insetPanel(incomeRows);
  const openGroup = row();
  const chapters = row(
    { justify: "center", gap: spacing.lg, height: 64 },
    chapterLine(lastView),
    group(effectGroup, arrowRight()),
    chapterLine(curView),
  );
  const frameGroup = popGroup("world_advance", chapters, incomeGroup, sectionHeading("world_functions"), openGroup);
  return {
    root: frameGroup,
    parts: { frameGroup, lastView, curView, effectGroup, incomeGroup, incomeRows, openGroup },
  };
});

/**
 * What a new world chapter brings: its output, and the next functions. It closes by itself, and only then is each
 * function that has just opened presented.
 */
export class ResultsPreviewPop extends BasePopFrame<PartsOf<typeof resultsPreviewPopSkin>> {
  private secondsLeft = SHOWN_SECONDS;

  constructor() {
    super("ResultsPreviewPop", resultsPreviewPopSkin);
  }

  /**
   * The chapter is read once and handed to all three updates, so the numbers, the output and the
   * functions describe the same step.
   */
  protected override initData(): void {
    const { chapter } = App.playerVo;
    this.updateChapter(chapter);
    this.updateIncome(chapter);
    this.updateOpen(chapter);
    App.sound.playEff(SoundIds.tongguan);
    holdGuides(this);
    // Registered instead of called here, so that nothing is presented while the pop is still up.
    this.own(() => App.openfeatures.openNewFeature());
    this.addGevent(QVEvent.HEARTBEAT, this.countDown);
  }

  /** A card among the boss's spoils is presented on top of it, and that time does not count. */
  private countDown(): void {
    // The decrement stands last in the condition, so a heartbeat that finds the pop hidden or
    // covered leaves the count alone. From 4 the counted beats give 3, 2, 1 and 0, and the fourth
    // one closes it.
    if (this.visibleOnStage && !App.layer.isBehindBackdrop(this) && --this.secondsLeft <= 0) this.__closeBtnHandler();
  }

  /**
   * The rays are added first and the burst after them, so the burst is drawn on top.
   */
  protected override openEffectComplete(): void {
    const { effectGroup } = this.parts;
    effectGroup.addChild(App.uiEffFactory.getMovieEffect().set(RAYS)).play(EffectData.js_guang);
    effectGroup.addChild(App.uiEffFactory.getBurst(EffectData.baodian_da, RAYS.x, RAYS.y).set(BURST));
  }

  /**
   * Assumes an advance of one chapter: at chapter 12 the left number is 11 and the right one 12.
   * The digits are drawn into the views that the skin has already placed, so no child is added
   * here.
   */
  private updateChapter(chapter: number): void {
    App.bitmapNum.getView(NumberFont.Power, chapter - 1, 0, this.parts.lastView);
    App.bitmapNum.getView(NumberFont.Power, chapter, 0, this.parts.curView);
  }

  private updateIncome(chapter: number): void {
    const { incomeGroup, incomeRows } = this.parts;
    const { world } = App;
    // An ordinary chapter has no output to compare, so the whole panel is hidden and its rows are
    // never built.
    incomeGroup.visible = entersWorldChapter(chapter);
    if (!incomeGroup.visible) return;
    // Output belongs to world chapters, so both road chapters are first turned into the world
    // chapter they lie in.
    const before = world.outputOf(world.getWorldChapter(chapter - 1));
    const now = world.outputOf(world.getWorldChapter(chapter));
    for (const { kind, tid, label } of COMPARED_OUTPUT) {
      // The test looks at the new amount alone. A kind that goes from 0 to 30 gets a row, while
      // one that stands at 0 now is left out.
      if (now[kind] === 0) continue;
      const line = incomeRows.addChild(incomeRow(tid, label, before[kind], now[kind]));
      // numChildren is read after the row was added, so the first row passes 1, the second 2, and
      // so on.
      TweenPlugin.showListItemTween(line, incomeRows.numChildren);
    }
  }

  private updateOpen(chapter: number): void {
    // This has to be set before the pop ends, because the callback registered in initData runs
    // then.
    App.openfeatures.openTemp = newlyOpened();
    // Strictly greater: at chapter 12 a function of chapter 12 is no longer one to come, and one
    // of chapter 13 is. The filter keeps the order of allPreviews(), and the first two matches are
    // shown.
    const next = allPreviews().filter((preview) => preview.chapter > chapter);
    // Past the end of the list next[place] is undefined, which functionCell turns into an unknown
    // cell.
    for (let place = 0; place < FUNCTIONS_SHOWN; place++) this.parts.openGroup.addChild(functionCell(next[place]));
  }
}

/**
 * A bar takes the place of the number in the text, and the split then yields what stands before
 * and after it. The digits go between the two halves as a picture. This holds as long as the text
 * has no bar of its own.
 */
function chapterLine(digits: NumberView): DisplayObject {
  const [before, after] = Language.getString("39", "|").split("|");
  return row({ gap: spacing.xs }, heading({ text: before }), digits, heading({ text: after }));
}

/**
 * The label has a fixed width and both amounts share the rest equally, which keeps the arrows of
 * successive rows beneath each other.
 */
function incomeRow(goodsTid: number, label: string, before: number, now: number): DisplayObject {
  const cell = (amount: number) => ({
    flex: 1,
    textAlign: "center" as const,
    text: Language.getString("114", NumberUtil.toString2(amount, 0)),
  });
  const kind = row({ gap: spacing.xs }, smallIcon({ goodsTid }), caption(label, { width: 48 }));
  return row(kind, bodyText(cell(before)), arrowRight(), gainText(cell(now)));
}

/**
 * Without a preview the cell keeps its size and shows the unknown picture, a hidden name and the
 * muted words.
 */
function functionCell(preview: FunctionPreview | undefined): DisplayObject {
  const icon = image({ source: previewIconURL(preview?.curl ?? UNKNOWN_ICON), width: 80, height: 80 });
  const name = heading({ ...ONE_LINE, text: preview?.name ?? "", visible: preview !== undefined });
  const words = bodyText({ ...ONE_LINE, ...wordsOf(preview) });
  return column({ flex: 1, align: "center", gap: spacing.xs }, icon, name, words);
}

/**
 * Gives the text and its colour together, so that the muted colour can't end up on a function that
 * has a chapter.
 */
function wordsOf(preview: FunctionPreview | undefined): { text: string; textColor: number } {
  if (!preview) return { text: Language.getString("public161"), textColor: colors.textMuted };
  return { text: Language.getString("open08", preview.chapter), textColor: colors.redLight };
}
