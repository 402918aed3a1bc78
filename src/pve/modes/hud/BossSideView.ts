/*
 * Builds a panel from what a mode passes in: a title, a countdown, prizes, a changing text and
 * extra buttons. The constructor fills in what stays fixed. Each refresh rewrites the text,
 * working out the next roll from the boss's remaining life and adding the mode's note. The info
 * part folds away once by itself, and the arrow folds or opens it at a tap.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, type PartsOf, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { arrowRight, caption, colors, glassPanel, hint, smallButton, spacing } from "@/widgets/theme";
import type { BossMapObiter, MapPanel } from "../boss/BossMapObiter";
import { luckyRolls, markAt, type RollTerms } from "./luckyRolls";

export interface SideButton {
  /** Its part name, and the text key of its label. */
  name: string;
  label: string;
  tap(): void;
  dot?: { check(): boolean; events: readonly EventName[] };
}

export interface BossSideOptions {
  /**
   * Without a title the info panel and its arrow stay hidden, and only the buttons can be seen.
   */
  titleKey?: string;
  /** When the boss leaves. */
  endSecond?(): number | undefined;
  /** The preview key of what all get, in place of what a lucky roll is for. */
  prize?(): string;
  /** Rich text that may change. */
  note?(): string;
  buttons?: readonly SideButton[];
}

/** After so many seconds the explanation folds away by itself. */
const BEATS_TO_READ = 5;
const WIDTH = 130;

const sideSkin = skin("BossSideView", () => {
  const titleTxt = hint("", { textColor: colors.textGold, textAlign: "center" });
  const timeTxt = countdown(undefined, { textAlign: "center", format: DateUtil.formatDateBySec6_2 });
  const prizeStrip = rewardStrip({ size: 52 }).set({ width: WIDTH });
  const descTxt = caption({ width: WIDTH, textAlign: "center" });
  const infoGroup = glassPanel({ padding: spacing.sm, gap: spacing.xs }, titleTxt, timeTxt, prizeStrip, descTxt);
  const arrow = arrowRight({ horizontalCenter: 0, verticalCenter: 0 });
  const arrowGroup = glassPanel({ width: 28, height: 40, touchThrough: false, alignSelf: "end" }, arrow);
  const buttonGroup = column({ gap: spacing.xs, align: "end" });
  return {
    // Above the tips that offer goods.
    root: column({ right: 4, bottom: 328, gap: spacing.xs, align: "end" }, infoGroup, arrowGroup, buttonGroup),
    parts: { titleTxt, timeTxt, prizeStrip, descTxt, infoGroup, arrow, arrowGroup, buttonGroup },
  };
});

/** At the right edge of a boss map: how long the boss stays, what is rolled for and when, and the mode's own buttons. */
export class BossSideView extends BaseUI<PartsOf<typeof sideSkin>> implements MapPanel {
  private beats = 0;
  private readonly note: BossSideOptions["note"];

  constructor(
    id: string,
    private readonly map: BossMapObiter,
    { titleKey, endSecond, prize, note, buttons = [] }: BossSideOptions,
  ) {
    super(id, sideSkin);
    this.note = note;
    // The contents are filled in after `super`, because `roll` reads `map`, which is not assigned
    // before `super` has returned.
    const { titleTxt, timeTxt, prizeStrip, infoGroup, arrowGroup, buttonGroup } = this.parts;
    infoGroup.visible = arrowGroup.visible = titleKey !== undefined;
    if (titleKey) titleTxt.text = Language.getString(titleKey);
    timeTxt.set({ visible: endSecond !== undefined, endSecond: endSecond?.() });
    // A prize key of the mode's own shows all its goods, while a lucky roll shows only the first
    // of its preview. The strip is hidden if there are none.
    const goods = prize ? previewGoods(prize()) : previewGoods(this.roll?.prize()).slice(0, 1);
    prizeStrip.visible = goods.length > 0;
    prizeStrip.goods = goods;
    for (const { name, label, tap, dot } of buttons) {
      const button = buttonGroup.addChild(smallButton(label, { name }));
      this.onTap(button, tap);
      if (dot) bindRedPoint(button, dot.check, dot.events);
    }
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  refresh(): void {
    this.setLuck(this.nextStep());
    // The exact comparison folds the panel on the fifth call alone, so one that the player opens
    // again later stays open.
    if (++this.beats === BEATS_TO_READ) this.fold(true);
  }

  /** Says at which of the boss's marks the next roll is, counted from 0. */
  setLuck(step: number): void {
    // Either part may be empty or absent; the filter keeps it from leaving a blank line.
    const words = [this.describeRoll(step), this.note?.()].filter(Boolean).join("\n");
    this.parts.descTxt.set({ visible: words !== "", richText: words });
  }

  protected override initEvent(): void {
    this.onTap(this.parts.arrowGroup, () => this.fold(this.parts.infoGroup.visible));
  }

  private get roll(): RollTerms | undefined {
    return luckyRolls.find(this.map.sceneType);
  }

  /**
   * A scene without a roll gives an empty string, which leaves the note alone. If no mark belongs
   * to the step, the text is the one for a roll at the boss's fall.
   */
  private describeRoll(step: number): string {
    if (!this.roll) return "";
    const mark = markAt(this.roll.marks?.() ?? [], step);
    return mark === undefined ? Language.getString("lucky_roll_at_fall") : Language.getString("campaign69", mark);
  }

  /**
   * The marks have to descend, as the first one below the current share of life is taken. With
   * marks 80, 50 and 20 and 60 percent left, the result is 1; at exactly 50 it is already 2. Once
   * no mark lies below, the last index stays.
   */
  private nextStep(): number {
    const marks = this.roll?.marks?.() ?? [];
    const { lefthp = 0, hp = 0 } = this.map.target?.data.attr ?? {};
    // A boss whose full life is unknown or 0 counts as unhurt, which also avoids a division by
    // zero.
    const percent = hp > 0 ? (100 * lefthp) / hp : 100;
    const next = marks.findIndex((mark) => mark < percent);
    return next < 0 ? marks.length - 1 : next;
  }

  private fold(isFolded: boolean): void {
    const { infoGroup, arrowGroup, arrow } = this.parts;
    // A hidden arrow means a panel without a title, and folding must leave that as it is.
    if (!arrowGroup.visible) return;
    infoGroup.visible = !isFolded;
    arrow.scaleX = isFolded ? -1 : 1;
  }
}
