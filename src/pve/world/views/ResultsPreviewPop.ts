import { App } from "@/core/App";
import { holdGuides } from "@/core/guide/viewReports";
import { SoundIds } from "@/core/sound/SoundIds";
import { previewIconURL } from "@/core/switches/previewIconURL";
import type { FunctionPreview } from "@/core/switches/rules";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { column, type DisplayObject, image, type PartsOf, row, skin } from "@/engine";
import { allPreviews } from "@/mainui/preview/previews";
import { popGroup } from "@/widgets/frame/PopGroup";
import {
  arrowRight,
  bodyText,
  caption,
  colors,
  figure,
  gainText,
  insetPanel,
  ONE_LINE,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { entersWorldChapter, newlyOpened } from "../chapterAdvance";
import { COMPARED_OUTPUT } from "./outputCell";

const SHOWN_MS = 4000;
const FUNCTIONS_SHOWN = 2;
/** The picture of a place for which no function is left. */
const UNKNOWN_ICON = "999";

const resultsPreviewPopSkin = skin("ResultsPreviewPop", () => {
  const lastTxt = bodyText({ ...ONE_LINE, size: 24 });
  const curTxt = figure(ONE_LINE);
  const incomeRows = column({ gap: spacing.sm });
  const incomeGroup = insetPanel(incomeRows);
  const openGroup = row();
  const chapters = row({ justify: "center", gap: spacing.lg }, lastTxt, arrowRight(), curTxt);
  const frameGroup = popGroup("world_advance", chapters, incomeGroup, sectionHeading("world_functions"), openGroup);
  return { root: frameGroup, parts: { frameGroup, lastTxt, curTxt, incomeGroup, incomeRows, openGroup } };
});

/** What a new chapter brings: the output of a new world chapter, and the next functions. It closes by itself. */
export class ResultsPreviewPop extends BasePopFrame<PartsOf<typeof resultsPreviewPopSkin>> {
  constructor() {
    super("ResultsPreviewPop", resultsPreviewPopSkin);
  }

  protected override initData(): void {
    const { chapter } = App.playerVo;
    this.parts.lastTxt.text = Language.getString("39", chapter - 1);
    this.parts.curTxt.text = Language.getString("39", chapter);
    this.updateIncome(chapter);
    this.updateOpen(chapter);
    App.sound.playEff(SoundIds.tongguan);
    holdGuides(this);
    this.own(() => App.openfeatures.openNewFeature());
    ClockManager.setTimeout(this.__closeBtnHandler, this, SHOWN_MS);
  }

  private updateIncome(chapter: number): void {
    const { incomeGroup, incomeRows } = this.parts;
    const { world } = App;
    incomeGroup.visible = entersWorldChapter(chapter);
    if (!incomeGroup.visible) return;
    const before = world.outputOf(world.getWorldChapter(chapter - 1));
    const now = world.outputOf(world.getWorldChapter(chapter));
    for (const { kind, label } of COMPARED_OUTPUT) {
      if (now[kind] > 0) incomeRows.addChild(incomeRow(label, before[kind], now[kind]));
    }
  }

  private updateOpen(chapter: number): void {
    App.openfeatures.openTemp = newlyOpened();
    const next = allPreviews().filter((preview) => preview.chapter >= chapter);
    for (let place = 0; place < FUNCTIONS_SHOWN; place++) this.parts.openGroup.addChild(functionCell(next[place]));
  }
}

function incomeRow(label: string, before: number, now: number): DisplayObject {
  const cell = (amount: number) => ({
    flex: 1,
    textAlign: "center" as const,
    text: Language.getString("114", NumberUtil.toString2(amount, 0)),
  });
  return row(caption(label, { width: 48 }), bodyText(cell(before)), arrowRight(), gainText(cell(now)));
}

function functionCell(preview: FunctionPreview | undefined): DisplayObject {
  const icon = image({ source: previewIconURL(preview?.curl ?? UNKNOWN_ICON), width: 80, height: 80 });
  return column({ flex: 1, align: "center", gap: spacing.xs }, icon, bodyText({ ...ONE_LINE, ...wordsOf(preview) }));
}

function wordsOf(preview: FunctionPreview | undefined): { text: string; textColor: number } {
  if (!preview) return { text: Language.getString("public161"), textColor: colors.textMuted };
  if (preview.chapter <= App.playerVo.chapter) return { text: preview.name, textColor: colors.textGold };
  return { text: Language.getString("open08", preview.chapter), textColor: colors.redLight };
}
