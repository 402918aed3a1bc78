/*
 * Lets the player watch the income grow, collect it, claim sweep chests and subscribe through the
 * host platform. A timer keeps asking the server for the current state, and the amounts handed to
 * `updateReward` go on to the items, each of which works out its own gain. Taps only send requests
 * or start the collecting; the display changes when new data is handed in. The subscription box
 * goes its own way, through the platform's callback.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseMovePlugin } from "@/core/ui/plugins/BaseMovePlugin";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import { type PartsOf, Tween, ticker } from "@/engine";
import { ACTION_DONE, ExtraAction, hostOffers } from "@/platform/bridge/ExtraAction";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { claimStateOf } from "@/widgets/kit/claimState";
import { collectIncome } from "../collectIncome";
import { INCOME_BONES, SUBSCRIBE_SWITCH } from "../protocol";
import { OpType } from "../RaidManager";
import { RaidMsgProxy } from "../RaidMsgProxy";
import { IncomePop } from "./IncomePop";
import { offineRevenuePopSkin } from "./incomePops.skin";

/**
 * In the coordinates of the scene, which the skin makes 440 wide, so x 220 is its middle.
 */
const BASIN_PLACE = { x: 220, y: 215 };
const FLOAT = { speed: 0.1, angle: -90, interval: 200, radius: 5 };
/** While the pop-up is open, the income is asked for this often, so that it is seen to grow. */
const WATCH_MS = 5000;
/** The privilege row that tells, in per mille, what the role aura adds to the experience. */
const AURA_BONUS = { masterType: 32, sonType: 1 };
/**
 * Level with the chest button, which the skin places at y 204 on the right.
 */
const AURA_PLACE = { x: 16, y: 204 };
const AURA_FLOAT = { ...FLOAT, radius: 3 };

/** The income as it gathers, and the sweeps with their chests, from the main screen. */
export class OffineRevenuePopUI extends IncomePop<PartsOf<typeof offineRevenuePopSkin>> {
  constructor() {
    super("OffineRevenuePopUI", offineRevenuePopSkin);
  }

  protected override initView(): void {
    const basin = this.parts.hotArea.addChild(
      new BonesDisplay(IconManager.getBonesFigure(INCOME_BONES)).set(BASIN_PLACE),
    );
    // Attached before `play`, so that the end of the single "show" run leads over to "idle".
    basin.on("complete", () => basin.play("idle", 0));
    basin.play("show", 1);
    new BaseMovePlugin().registerTarget(this.parts.boxBtn, FLOAT);
    const aura = this.parts.scene.addChild(auraEntry(AURA_PLACE, { direction: "up", label: auraLabel }));
    new BaseMovePlugin().registerTarget(aura, AURA_FLOAT);
    this.updateSubmiteState();
  }

  protected override initEvent(): void {
    const { hotArea, boxBtn, subscribeBox, autoBtn } = this.parts;
    this.onTap(autoBtn.set({ silent: true }), () => App.sound.playEff(SoundIds.click_3));
    // Outside `Receive` a tap on the scene does nothing, so `collectIncome` is not called without
    // income to take.
    this.onTap(hotArea, () => App.raid.opType === OpType.Receive && collectIncome());
    this.onTap(boxBtn, () => (App.raid.offliner.box > 0 ? RaidMsgProxy.sendraidReward() : showTip("offline_no_chest")));
    this.addEnginEvent(subscribeBox, "change", this.subscribe);
    this.own(ticker.every(WATCH_MS, RaidMsgProxy.offlineInfo));
  }

  protected updateReward(income: GoodsAmount[]): void {
    const { items, boxBtn } = this.parts;
    const { box } = App.raid.offliner;
    // The place in the list decides the item. With 3 kinds of income the items from index 3 on get
    // `undefined` and hide themselves. If the order shifts, an item sees another `tid` and shows
    // no gain.
    for (const [index, item] of items.entries()) item.showAmount(income[index]);
    boxBtn.set({ state: claimStateOf(box > 0, false), label: box > 0 ? `×${box}` : "" });
  }

  /** The button takes the income first, and sweeps after that. */
  protected override updateBtnStatus(): void {
    super.updateBtnStatus();
    const { opType, offer } = App.raid;
    // Looks ahead to what follows the collecting, so it is used only under `Receive`. A missing
    // offer counts as no sweeps left.
    const outlook = (offer?.left ?? 0) > 0 ? "offline_sweep_next" : "offline22";
    this.parts.sweepTxt.text = Language.getString(opType === OpType.Receive ? outlook : "offline_sweep");
  }

  /**
   * The default reads the player's record; the platform callback passes its own result instead, so
   * the box need not wait for that record. Once subscribed, the box takes no more touches and
   * cannot be unticked.
   */
  private updateSubmiteState(isSubscribed = Boolean(App.playerVo.wsp)): void {
    const { subscribeBox } = this.parts;
    const visible = isopen(SUBSCRIBE_SWITCH, false) && hostOffers(ExtraAction.SUBSCRIBE);
    subscribeBox.set({
      visible,
      selected: isSubscribed,
      touchEnabled: !isSubscribed,
      touchChildren: !isSubscribed,
      zoom: 1,
    });
    if (visible && !isSubscribed) TweenPlugin.showBreatheTween(subscribeBox);
    else Tween.removeTweens(subscribeBox);
  }

  private subscribe(): void {
    // The answer may come after the pop-up has closed. The server is told of a success even then,
    // but the view is touched only while it exists. Any other code unticks the box and lets it be
    // tapped again.
    vyrPlatSdk.gameExtraAction(ExtraAction.SUBSCRIBE, undefined, ({ retCode }) => {
      if (retCode === ACTION_DONE) RaidMsgProxy.sendSubscribed();
      if (!this.disposed) this.updateSubmiteState(retCode === ACTION_DONE);
    });
  }
}

function auraLabel(): string | undefined {
  const bonus = PrivilegeTempCate.instance
    .getTempByMasAndSonType(AURA_BONUS.masterType, AURA_BONUS.sonType)
    .find(({ condictionType }) => condictionType === AURA_CONDITION);
  // Per mille to percent with the fraction kept: a reward of 125 is shown as 12.5. Without a
  // matching row the label is `undefined`.
  return bonus && Language.getString("turnup080", Number(bonus.reward) / 10);
}
