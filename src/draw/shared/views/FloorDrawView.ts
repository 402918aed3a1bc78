/*
 * Builds the page of a draw that goes floor by floor, with eight floating prizes above buttons for
 * one and ten draws. A subclass supplies the terms: the luck type, pictures, the event that
 * announces a change, and functions that tell the present state. On opening, the prizes fly to
 * their places, are filled by `updateView`, and then the desk is asked for what it has to show.
 * Later changes come in through the event, which runs `updateView` again, and a prize that differs
 * from the last one turns over by itself.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type DisplayObject, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { bodyText, glassPanel, linkButton, roundButton, spacing } from "@/widgets/theme";
import { DrawDesk } from "../DrawDesk";
import { floorsOf } from "../floors";
import { drawButton } from "./DrawButton";
import { FloatingPrize } from "./FloatingPrize";
import { LotterySkgmEffView } from "./LotterySkgmEffView";

interface Place {
  x: number;
  y: number;
  scale: number;
  wait: number;
}

/** The grand prizes of the floor, and before them four of the ordinary ones. */
const GRAND: readonly Place[] = [
  { x: 67, y: 158, scale: 1, wait: 50 },
  { x: 197, y: 132, scale: 1, wait: 0 },
  { x: 330, y: 132, scale: 1, wait: 0 },
  { x: 448, y: 160, scale: 1, wait: 50 },
];
const ORDINARY: readonly Place[] = [
  { x: 50, y: 289, scale: 0.8, wait: 125 },
  { x: 171, y: 244, scale: 0.8, wait: 75 },
  { x: 352, y: 246, scale: 0.8, wait: 75 },
  { x: 462, y: 298, scale: 0.8, wait: 125 },
];
/**
 * The order carries meaning: indexes 0 to 3 are grand prizes and 4 to 7 ordinary ones, and the
 * index is also the place by which `FloatingPrize` delays its turn.
 */
const PLACES = [...GRAND, ...ORDINARY];
/**
 * The middle of the board, within the step picture, so the prizes seem to come out of it at half
 * size.
 */
const START = { x: 260, y: 470, scale: 0.5 };
const BOARD = 520;
/** Where motes rise behind the prizes. */
const GLITTER = [
  { x: 160, y: 400 },
  { x: 370, y: 430 },
];

/** @param tools Further round buttons, along the left edge. */
export const floorDrawSkin = (id: string, picture: (name: string) => string, ...tools: DisplayObject[]) =>
  skin(id, () => {
    const glitter = GLITTER.map((place) =>
      loopingEffect({ ...place, key: EffectData.ty_lizi, includeInLayout: false }),
    );
    // Added to the board after the motes and the step picture, so that the prizes are drawn in
    // front of both.
    const prizeLayer = group({ width: BOARD, height: 360 });
    const stepImg = image({ x: BOARD / 2 - 100, y: 320, width: 200, height: 200 });
    const awardTxt = bodyText({ textAlign: "center" });
    const previewBtn = roundButton(picture("preview"), "public107");
    const sourceBtn = linkButton();
    // The dot has to be asked for here, as by default only a main button has one. So both buttons
    // show it while items can pay for them.
    const oneBtn = drawButton("lottery02", { dot: true });
    const tenBtn = drawButton("lottery03", { main: true });
    const root = group(
      FILL,
      group({ width: BOARD, height: 560, horizontalCenter: 0, top: 10 }, ...glitter, stepImg, prizeLayer),
      column({ left: 12, top: 392, width: 72 }, ...tools),
      column({ right: 12, top: 392, width: 72 }, previewBtn),
      glassPanel(
        { left: 14, right: 14, bottom: 14, padding: [spacing.md, spacing.sm], gap: spacing.sm },
        awardTxt,
        row({ justify: "evenly" }, oneBtn, tenBtn),
        row({ justify: "center" }, sourceBtn),
      ),
    );
    return { root, parts: { prizeLayer, stepImg, awardTxt, previewBtn, sourceBtn, oneBtn, tenBtn } };
  });

/** What a draw of floors shows. */
export interface FloorDrawTerms {
  /**
   * `picture`, `state` and `isWon` are called detached from this object, so they must not rely on
   * `this`; arrow functions do.
   */
  type: number;
  ticket: number;
  picture(name: string): string;
  /**
   * Must be sent whenever `state` or `isWon` would answer differently, since the page does not
   * look again by itself.
   */
  changed: EventName;
  /** The present floor, and how many of its grand prizes are left. */
  state(): { floor: number; left: number };
  /**
   * Both numbers count from 1: the first grand prize of the first floor is (1, 1).
   */
  isWon(floor: number, place: number): boolean;
  preview(): void;
  tools?: readonly DisplayObject[];
}

/** It stays open when the player lacks the item for another draw. */
export class HarmonyDrawEff extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;

  constructor() {
    super("HarmonyDrawEff");
  }
}

/** A draw of floors. Who has won all grand prizes of one goes on to the next. */
export abstract class FloorDrawView extends BaseUI<PartsOf<ReturnType<typeof floorDrawSkin>>> {
  private readonly prizes: FloatingPrize[];
  private readonly desk: DrawDesk;

  /** @param prizeId What the page calls its prizes. */
  constructor(
    id: string,
    prizeId: string,
    private readonly terms: FloorDrawTerms,
  ) {
    super(id, floorDrawSkin(id, terms.picture, ...(terms.tools ?? [])));
    // Needs the parts that `super` has made. The prizes are created in the order of `PLACES`,
    // which `initData` and `updateView` count on when they go by index.
    this.prizes = PLACES.map((_, place) => this.parts.prizeLayer.addChild(new FloatingPrize(prizeId, place)));
    this.desk = new DrawDesk(this, { type: terms.type, resultView: HarmonyDrawEff });
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, previewBtn, sourceBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(previewBtn, () => this.terms.preview());
    this.onTap(sourceBtn, () => OutputAlert.showSources(this.terms.ticket));
    this.refreshOn([this.terms.changed], this.updateView);
  }

  protected override initData(): void {
    // The prizes are still empty here, but `updateView` fills them in the same run. As nothing was
    // shown before, that first filling does not turn the cards.
    for (const [index, place] of PLACES.entries()) this.prizes[index]?.fly({ ...place, from: START });
    this.parts.sourceBtn.label = Language.getString("dsa_12", new GoodsInfo(this.terms.ticket).name);
    this.updateView();
    this.desk.showNext();
  }

  private updateView(): void {
    const { stepImg, awardTxt } = this.parts;
    const { type, picture, state, isWon } = this.terms;
    const { floor: step, left } = state();
    // Floors count from 1 and the list from 0, so floor 2 is entry 1.
    const floor = floorsOf(type)[step - 1];
    // With no such entry, as past the last floor or without preview keys, the page keeps what it
    // showed before.
    if (!floor) return;
    stepImg.source = picture(`step_${step}`);
    for (const [index, item] of this.prizes.entries()) {
      const isGrand = index < GRAND.length;
      const isGone = isGrand && isWon(step, index + 1);
      // Index 2 takes `grand[2]` and asks `isWon` for place 3; index 5 takes `ordinary[1]`. A list
      // shorter than four leaves its other places with a plus, and goods beyond the fourth are not
      // shown.
      item.prize = isGrand ? floor.grand[index] : floor.ordinary[index - GRAND.length];
      item.won = isGone;
      // Light marks the grand prizes still to be won; ordinary ones are neither lit nor ticked
      // off.
      item.lit = isGrand && !isGone;
    }
    awardTxt.richText = left > 0 ? Language.getString("dsa_11", left) : "";
    awardTxt.visible = left > 0;
  }
}
