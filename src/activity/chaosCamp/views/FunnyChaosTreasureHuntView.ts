/*
 * Runs the treasure hunt page, where the cells on a map show the treasures of the present round.
 * Draws and the move to the next round both leave through `send`, and new data comes back through
 * `updateView`. That method sets `_floor` first, since the `prizes` getter filters by it. One
 * `PrizeRun` is kept for the life of the view, and the page is not repainted while it is busy.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { parseGoodsList } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { TapGuard } from "@/widgets/kit/TapGuard";
import {
  bodyText,
  glassPanel,
  goldPill,
  heading,
  helpButton,
  hint,
  linkButton,
  pill,
  primaryButton,
  RED_DOT,
  spacing,
} from "@/widgets/theme";
import { ActivityType } from "../../model/ActivityType";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { PrizeRun } from "../../prizes/PrizeRun";
import { placeOfPrize, showTiers } from "../../prizes/tierCells";
import { ActivityView } from "../../tiers/views/ActivityView";
import { chaosPicture } from "../chaosArt";
import { HuntOp, isBigPrize, roundOfPrize } from "../rules";

/**
 * The places, the glow and the motes are children of the map and so use its coordinates, not those
 * of the page.
 */
const MAP = { width: 500, height: 400 };
/** Where the treasures lie, along the path to the great one. */
const PLACES = [
  [202, 28],
  [36, 290],
  [124, 222],
  [28, 152],
  [96, 62],
  [322, 62],
  [388, 152],
  [292, 222],
  [380, 290],
] as const;
const BIG_SCALE = 1.15;
/** Light behind the great treasure, and motes that rise along the path to it. */
const GLOW = { x: 247, y: 73, key: EffectData.js_guang };
const MOTES = { x: 250, y: 270, scaleX: 2.4, scaleY: 2.4, key: EffectData.ty_lizi };

const huntSkin = skin("FunnyChaosTreasureHuntView", () => {
  // Index 0 is the great treasure's place and is drawn larger. `prizes` puts the big prize first
  // to match, so the order of `PLACES` must not be changed alone.
  const cells = PLACES.map(([x, y], index) => {
    const scale = index === 0 ? BIG_SCALE : 1;
    return new LuckyDrawItem().set({ x, y, scaleX: scale, scaleY: scale });
  });
  const floorTxt = heading({ wordWrap: false });
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const helpBtn = helpButton();
  const descBtn = linkButton("public107");
  const descTxt = bodyText({ textAlign: "center" });
  const gotStrip = rewardStrip({ size: 52, flex: 1, justify: "start" });
  const noneTxt = hint("chaos_found_none");
  // Has no price yet: `updateView` sets it from the activity's `p4`, and removes it when there is
  // nothing to draw.
  const cost = costLine();
  const linkBtn = linkButton("chaosCamp_8", { alignSelf: "center" });
  const drawBtn = primaryButton("chaosCamp_9");
  const nextBtn = primaryButton("chaosCamp_11", { icon: RED_DOT });
  const map = group(
    { ...MAP, alignSelf: "center" },
    image({ ...FILL, source: chaosPicture("map") }),
    loopingEffect(GLOW),
    loopingEffect(MOTES),
    ...cells,
  );
  const root = scenicPage(
    "chaos_hunt",
    row({ gap: spacing.sm }, helpBtn, goldPill(floorTxt), descBtn, spacer(), pill(timeLab)),
    map,
    descTxt,
    glassPanel({ flex: 1 }, row({ gap: spacing.md }, bodyText("chaos_found", { bold: true }), noneTxt, gotStrip)),
    cost,
    row({ justify: "center", gap: spacing.lg }, drawBtn, nextBtn),
    linkBtn,
  );
  return {
    root,
    parts: { cells, floorTxt, timeLab, helpBtn, descBtn, descTxt, gotStrip, noneTxt, cost, linkBtn, drawBtn, nextBtn },
  };
});

/** The treasure hunt: every treasure of a round is found once, and the great one opens the way to the next round. */
export class FunnyChaosTreasureHuntView extends ActivityView<PartsOf<typeof huntSkin>> {
  private run: PrizeRun | undefined;
  /**
   * 0 means that no round has been shown yet, so the first update is not taken for a change of
   * round.
   */
  private _floor = 0;
  private readonly guard = new TapGuard();

  constructor() {
    super("FunnyChaosTreasureHuntView", huntSkin);
  }

  protected override initEvent(): void {
    const { cost, drawBtn, nextBtn, helpBtn, descBtn, linkBtn } = this.parts;
    cost.bind(drawBtn, () => this.draw());
    this.onTap(nextBtn, () => {
      // The guard makes a double tap ask for the next round once.
      if (this.guard.accept()) this.send({ op: HuntOp.NextRound });
    });
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "CHAOS_HUNT"));
    this.onTap(descBtn, () => {
      // Read at the tap, so the preview holds the goods of the round then on show, the great
      // treasure's first.
      const goods = this.prizes.flatMap(({ rewardGoodsList }) => rewardGoodsList);
      void App.ui.showPopup("PreviewFrame", goods);
    });
    this.onTap(linkBtn, () => DispatcherManager.dispatch(GEvent.FUNNY_PAGE_JUMP, ActivityType.ChaosCamp));
  }

  protected updateView(activity: FunnyVo): void {
    const { chaos } = App;
    const floor = chaos.getTreasureHuntCurFloor(activity);
    // What the last round has brought is shown before the next one is.
    if (this._floor && floor !== this._floor) DispatcherManager.dispatch(GEvent.IMMEDIATELY_EXECUTE);
    // Set before `prizes` is read below, or the treasures of the old round would be shown under
    // the new number.
    this._floor = floor;
    this.run ??= this.startRun(activity);
    // Leaves before any part is written, so the cells do not change beneath a draw that is still
    // playing.
    if (this.run.busy) return;

    const { cells, floorTxt, timeLab, descTxt, gotStrip, noneTxt, cost, linkBtn, drawBtn, nextBtn } = this.parts;
    // The round is the last if no treasure belongs to a later one: with rounds 1 to 3, this turns
    // true at 3.
    const isLast = activity.bagList.every((tier) => roundOfPrize(tier) <= floor);
    const hasBig = chaos.treasureHuntBigRewardGeted(activity);
    const big = hasBig ? chaos.getTreasureHuntBigReward(activity) : undefined;
    // Also true for a round without treasures, as `every` holds for an empty list.
    const isEmpty = this.prizes.every(({ haveGet }) => haveGet > 0);
    showTiers(cells, this.prizes);
    for (const [index, cell] of cells.entries()) cell.rare = index === 0;
    floorTxt.text = Language.getString("chaos_round", floor);
    timeLab.endSecond = activity.showEnd;
    const isOver = isEmpty && isLast;
    // A finished hunt takes precedence over the last round, because both are true once the last
    // treasure is found.
    descTxt.text = Language.getString(isOver ? "funny82" : isLast ? "chaos_last_round" : "chaosCamp_7");
    gotStrip.goods = [...(big ? [big] : []), ...chaos.getTreasureHuntRewards(activity)];
    noneTxt.visible = gotStrip.goods.length === 0;
    // The price goes away when the round is empty or the activity is not running.
    cost.cost = isEmpty || !activity.isProcessing ? undefined : parseGoodsList(activity.p4);
    linkBtn.visible = activity.isProcessing && !isOver;
    // An emptied round hides the draw button, except the last, which has no next round to offer in
    // its place.
    drawBtn.visible = !isEmpty || isLast;
    // The great treasure alone opens the next round, so this button can stand beside the draw
    // button while small treasures are left.
    nextBtn.visible = hasBig && !isLast && activity.isProcessing;
  }

  /** The treasures of the present round, the great one first. */
  private get prizes(): FunnyBagVo[] {
    const ofRound = (this.funnyData?.bagList ?? []).filter((tier) => roundOfPrize(tier) === this._floor);
    // Filtering twice moves the great treasure to the front and keeps the order of the others, so
    // they hold their places on the map.
    return [...ofRound.filter(isBigPrize), ...ofRound.filter((tier) => !isBigPrize(tier))];
  }

  private startRun({ type }: FunnyVo): PrizeRun {
    return new PrizeRun(this, {
      type,
      // The getter runs at each lookup, so the one `PrizeRun` finds the right cell in later rounds
      // too.
      cellOf: (prize) => placeOfPrize(this.prizes, prize),
    });
  }

  private draw(): void {
    // The request is handed over as a callback for the run to send. Before the first update there
    // is no run, and the tap does nothing.
    if (this.funnyData?.isProcessing) this.run?.draw(() => this.send());
    else showTip("public035");
  }

  private send(extra?: { op: number }): void {
    // The first tier's id stands for the whole hunt, whatever the round. A plain draw sends no
    // `extra`, while the next round is told apart by its `op`; with no tiers nothing is sent.
    const [first] = this.funnyData?.bagList ?? [];
    if (first) FunnyMsgProxy.sendReceiveReward(first.id, null, extra);
  }
}
