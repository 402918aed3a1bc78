/*
 * Runs the pool page: boxes drift across it while the player follows his own box, looks for others
 * and calls convoys. The manager's state is drawn by updateView on each update, whereas the box
 * items live on between updates and are shifted frame by frame in move, so a redraw never sets
 * them back. Paid actions go through pay, which asks, and then send, which drops doubled taps.
 * While a fight is on show updateView does nothing, and the end of the fight catches up on it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { toChars } from "@/core/utils/basics";
import { Color } from "@/core/utils/Color";
import { inPercent } from "@/core/utils/shares";
import { random } from "@/engine/time/random";
import { showClash, showSpoils } from "@/pvp/shared/showClash";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { type EscortBox, EscortCount, EscortOp, OWN_BOX, type RobberyResult } from "../protocol";
import { ESCORT_EVENTS, escortChecks, hasArrivedBox } from "../redPoints";
import { dailyLimits, hasArrived, hurryPrice, MOST_CONVOYS, stageScores } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";
import { addEscorts } from "./addEscorts";
import { BOX_WIDTH, YaoChiBoxItem } from "./YaoChiBoxItem";
import { type YaoChiParts, yaochiSkin } from "./YaoChiView.skin";

/** The lanes of the pool, the farthest first. */
const LANES = [
  { y: 0, scale: 0.6, speed: 0.6 },
  { y: 80, scale: 0.8, speed: 0.8 },
  { y: 200, scale: 0.9, speed: 1 },
] as const;
/**
 * Where boxes turn round; the same width as the pool in the skin, whose edge hides the jump.
 */
const POOL_WIDTH = 500;
const BETWEEN_BOXES = 250;
const SCATTER = 50;
const CONVOY = { scale: 0.8, speed: 1.2 } as const;

/** Under which the player says not to be asked again. */
const CONVOY_PROMPT = 7;
const LOOK_PROMPT = 8;
const FULL = 100;

/** What leaves the pool on the right comes back on the left after so much. */
const LOOP = POOL_WIDTH + BOX_WIDTH;

/** In the middle of the widest gap of a lane, all of whose boxes are equally fast. */
function roomiestPlace(taken: readonly number[]): number {
  // The list must not be empty, as the widest of no gaps would be -Infinity; addBox calls this
  // just for lanes that have boxes. toSorted leaves the caller's list alone.
  const places = taken.toSorted((a, b) => a - b);
  // The lane is a ring: the last box's gap runs on to the first box one LOOP further. A lone box
  // at 300 thus has a single gap, as long as LOOP.
  const gaps = places.map((place, index) => (places[index + 1] ?? LOOP + Math.min(...places)) - place);
  const widest = Math.max(...gaps);
  // Among equally wide gaps the leftmost wins.
  const middle = (places[gaps.indexOf(widest)] ?? 0) + widest / 2;
  // Past the right edge the place is moved back by one loop. For the lone box at 300 the middle is
  // 300 + LOOP / 2, which lies beyond 500, so the new box starts at 300 - LOOP / 2.
  return middle > POOL_WIDTH ? middle - LOOP : middle;
}

/** The jade pool: the boxes that cross it, and the player's own. */
export class YaoChiView extends BaseUI<YaoChiParts> {
  /** By their keys. */
  private readonly items = new Map<string, YaoChiBoxItem>();
  /**
   * Kept apart from the items, since initItem disposes of whatever is not among the boxes of the
   * pool.
   */
  private convoy: YaoChiBoxItem | undefined;
  /** Doubled, a look that is paid for without a question would buy another. */
  private readonly guard = new TapGuard();
  /** A fight is on show, and its outcome shows once it is over. */
  private isClashing = false;

  constructor() {
    super("YaoChiView", yaochiSkin);
  }

  protected override initEvent(): void {
    const { parts } = this;
    const showPopup = (id: "YaoChiEscortPop" | "YaoChiRewardPop" | "YaoChiStagePop") => () => void App.ui.showPopup(id);
    this.onTap(parts.escortBtn, showPopup("YaoChiEscortPop"));
    this.onTap(parts.claimBtn, showPopup("YaoChiRewardPop"));
    this.onTap(parts.historyBtn, this.openHistory);
    this.onTap(parts.stageBtn, showPopup("YaoChiStagePop"));
    // Opened without a uid, unlike from the history, which names the robber.
    this.onTap(parts.revengeBtn, () => void App.ui.showPopup("YaoChiRevengePop"));
    this.onTap(parts.helpBtn, () => void App.ui.showPopup("HelpDescFrame", "ESCORT"));
    this.onTap(parts.addBtn, () => addEscorts("yaochi30"));
    this.onTap(parts.quickBtn, this.hurry);
    this.onTap(parts.refreshBtn, this.look);
    this.onTap(parts.callBtn, this.__confirmEventHandler);
    bindRedPoint(parts.escortBtn, escortChecks.checkYaochiSend, ESCORT_EVENTS);
    bindRedPoint(parts.claimBtn, hasArrivedBox, ESCORT_EVENTS);
    bindRedPoint(parts.historyBtn, () => App.yaochi.yaochiInfo.unread, ESCORT_EVENTS);
    bindRedPoint(parts.stageBtn, escortChecks.checkYaochiStage, ESCORT_EVENTS);
    this.refreshOn([GEvent.YAOCHI_INFO_UPDATE, GEvent.YAOCHI_BOX_POINT], this.updateView);
    this.addGevent(GEvent.YAOCHI_ROBBERY, this.showRobbery);
    this.addGevent(QVEvent.HEARTBEAT, this.seeOff);
    // The frame loop holds on to the callback, so its removal is registered along with it;
    // otherwise move would go on for a view that is gone.
    App.enterFrame.registeEnterFrame(this.move, this);
    this.own(() => App.enterFrame.unRegisteEnterFrame(this.move, this));
  }

  protected override initData(): void {
    this.parts.priceIcon.goodsTid = Currency.point;
    // The page is drawn at once from what is known, and again when the answer brings an update.
    YaoChiMsgProxy.sendYaochi(EscortOp.Ask);
    this.updateView();
  }

  private updateView(): void {
    if (this.isClashing) return;
    this.updateInfo();
    this.updateCount();
    this.initItem();
    this.initEventItem();
    this.parts.recordList.items = App.yaochi.yaochiInfo.news;
  }

  /** The player's own box: to be sent, on its way, or here. */
  private updateInfo(): void {
    const { escortBtn, claimBtn, progressGroup, timeTxt } = this.parts;
    const box = App.yaochi.getCurrMyBoxInfo();
    // Exactly one of three states holds: here (claim), away (countdown) or neither (send). An end
    // time alone does not tell the first two apart, so arrival is tested first.
    const isHere = hasArrivedBox();
    const isAway = Boolean(box?.et) && !isHere;
    claimBtn.visible = isHere;
    escortBtn.visible = !isHere && !isAway;
    progressGroup.visible = isAway;
    timeTxt.endSecond = box?.et;
  }

  private updateCount(): void {
    const { countTxt, robTxt, escortBtn, priceIcon, priceTxt, callBtn, stageBar } = this.parts;
    const { yaochi } = App;
    const { escorts, robberies } = dailyLimits();
    const colorOf = (count: number) => (count > 0 ? Color.s4eff28 : Color.sff2d2d);
    const left = yaochi.countOf(EscortCount.Escorts);
    const loots = yaochi.countOf(EscortCount.Robberies);
    countTxt.richText = Language.getString("yaochi24", colorOf(left), left, escorts);
    robTxt.richText = Language.getString("escort_robberies", colorOf(loots), loots, robberies);
    escortBtn.label = `${Language.getString("yaochi04")} ${Language.getString("public022", left, escorts)}`;
    // No price at all means that no look is to be had, which hides the price; 0 means a free one.
    const price = yaochi.getHusongRefreshPrice();
    priceIcon.visible = priceTxt.visible = price !== undefined;
    priceTxt.text = price === 0 ? Language.getString("public_free") : toChars(price);
    callBtn.visible = yaochi.yaochiInfo.ei === null;
    const { score } = yaochi.yaochiInfo;
    // Takes the first score above the player's, so the list has to ascend. With 30 reached and
    // stages at 20 and 50, the next is 50; past the last stage there is none, and the bar is full
    // and says MAX.
    const next = stageScores().find((need) => need > score);
    // Rounded down, so that the bar is not full before the stage is reached: 199 of 200 gives 99.
    stageBar.set({
      value: next === undefined ? FULL : Math.floor(inPercent(score, next)),
      labelFunction: () => Language.getString("soaring06", `${score}/${next ?? "MAX"}`),
    });
  }

  private initItem(): void {
    const { csb } = App.yaochi.yaochiInfo;
    // The player's own box joins the others once it has an end time, not while it is still being
    // chosen.
    const shown = Object.entries(csb).filter(([key, { et }]) => key !== OWN_BOX || et > 0);
    const keys = new Set(shown.map(([key]) => key));
    // Items whose box is gone are removed before new ones come, so addBox does not count them when
    // it picks a lane or a gap.
    for (const [key, item] of this.items) {
      if (keys.has(key)) continue;
      item.dispose();
      this.items.delete(key);
    }
    for (const [key, box] of shown) {
      // A box already on the pool keeps its item, and with it its place and lane; just its data is
      // replaced.
      const item = this.items.get(key) ?? this.addBox(key);
      // The number at the end of the key, cut off behind as many characters as OWN_BOX has before
      // its last. It is written onto the manager's own box object before the item gets it.
      box.index = Number(key.slice(OWN_BOX.length - 1));
      item.data = box;
    }
  }

  private addBox(key: string): YaoChiBoxItem {
    const order = this.items.size;
    // New boxes take the lanes in turn by how many are there already: with 4 on the pool, 4 % 3 =
    // 1 gives the middle lane.
    const { y, scale, speed } = LANES[order % LANES.length] ?? LANES[0];
    // A lane is recognised by its y alone, so no two lanes may share one.
    const others = [...this.items.values()].filter((item) => item.y === y);
    // For the first box of a lane. With a random value of 0.5 the very first starts at 500 - 250 -
    // 25 = 225; the first boxes of the next lanes start about 83 further left each.
    const start = POOL_WIDTH - BETWEEN_BOXES * (order / LANES.length + 1) - Math.round(SCATTER * random.next());
    const x = others.length > 0 ? roomiestPlace(others.map((other) => other.x)) : start;
    const item = this.parts.boxGroup.addChild(new YaoChiBoxItem());
    // All boxes of a lane get the same speed, which keeps their gaps and lets roomiestPlace rely
    // on them.
    Object.assign(item, { name: key, x, y, scaleX: scale, scaleY: scale, speed });
    this.items.set(key, item);
    return item;
  }

  private initEventItem(): void {
    const { ei } = App.yaochi.yaochiInfo;
    if (!ei) {
      this.convoy?.dispose();
      this.convoy = undefined;
      return;
    }
    if (!this.convoy) {
      const { scale, speed } = CONVOY;
      // Starts just outside the left edge, so the convoy drives in and does not pop up in the
      // middle.
      const place = { name: "convoy", x: -BOX_WIDTH, bottom: 0, scaleX: scale, scaleY: scale, speed };
      this.convoy = Object.assign(this.parts.eventGroup.addChild(new YaoChiBoxItem()), place);
    }
    this.convoy.data = ei satisfies EscortBox;
  }

  /** Whose box has arrived leaves the pool to another. */
  private seeOff(): void {
    const { csb } = App.yaochi.yaochiInfo;
    const now = App.clock.serverSecond;
    // The player's own box is left out because it waits for his claim. For the others this asks
    // for fresh news, and the box goes when the update no longer has it; until then the next
    // heartbeat asks again.
    const hasLeft = Object.entries(csb).some(([key, box]) => key !== OWN_BOX && hasArrived(box, now));
    if (hasLeft) YaoChiMsgProxy.sendYaochi(EscortOp.Ask);
  }

  private move(): void {
    // speed is a distance per frame: the convoy goes 1.2 at a time. Whatever has passed 500 starts
    // again one box width left of the pool.
    for (const item of [...this.items.values(), ...(this.convoy ? [this.convoy] : [])]) {
      item.x = item.x > POOL_WIDTH ? -BOX_WIDTH : item.x + item.speed;
    }
  }

  private openHistory(): void {
    void App.ui.showPopup("YaoChiHistoryPop");
    // Sent just when something is unread, so opening the history again costs no request.
    if (App.yaochi.yaochiInfo.unread) YaoChiMsgProxy.sendYaochi(EscortOp.Read);
  }

  private hurry(): void {
    const { et = 0 } = App.yaochi.getCurrMyBoxInfo() ?? {};
    const price = hurryPrice(et - App.clock.serverSecond);
    // With no time left to save there is no price, and the tap does nothing.
    if (price > 0) this.pay("escort_hurry_ask", price, () => this.send(EscortOp.Hurry));
  }

  private look(): void {
    const price = App.yaochi.getHusongRefreshPrice();
    // The price is read once and sent along, so the request carries the one the player agreed to,
    // even if it changes while the question is open.
    const send = () => this.send(EscortOp.Look, price);
    if (price === undefined) showTip("shop67");
    else if (price === 0) send();
    else this.pay("yaochi37", price, send, LOOK_PROMPT);
  }

  /** Calls another convoy. */
  private __confirmEventHandler(): void {
    if (App.yaochi.yaochiInfo.called >= MOST_CONVOYS) {
      showTip("escort_no_convoy");
      return;
    }
    // A missing setting counts as a price of 0.
    const price = ConfigManager.instance.getDataByName("JADE_POOL_REFRESH") ?? 0;
    this.pay("yaochi37", price, () => this.send(EscortOp.CallConvoy), CONVOY_PROMPT);
  }

  private send(op: number, value?: number): void {
    // One guard for looks, hurries and convoys, so a quick tap on one right after another is held
    // back too.
    if (this.guard.accept()) YaoChiMsgProxy.sendYaochi(op, value);
  }

  private pay(question: string, price: number, send: () => void, promptKey?: number): void {
    // Colours the price in the question. The points are compared again on confirming, as they may
    // have changed while it was open.
    const isAffordable = App.playerVo.point >= price;
    const confirm = () => {
      if (App.playerVo.point >= price) send();
      else OutputAlert.show(Currency.point);
    };
    const words = Language.getString(question, isAffordable ? Color.s4eff28 : Color.sff2d2d, price);
    // Without a key none is passed on, as for hurry.
    Alert.show(words, { confirm, ...(promptKey && { promptKey }) });
  }

  private showRobbery({ won, foe, item }: RobberyResult): void {
    this.isClashing = true;
    showClash(UIConst.YAO_CHI, foe, won, () => {
      // Lowered before the redraw, which would otherwise return at once. If the page has been
      // closed meanwhile the redraw is left out, but the spoils or the tip still show.
      this.isClashing = false;
      if (!this.disposed) this.updateView();
      if (won) showSpoils(item);
      else showTip("escort_failed");
    });
  }
}
