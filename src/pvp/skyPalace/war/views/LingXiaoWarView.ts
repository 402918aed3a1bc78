/*
 * Shows the state of the war and leads the player through signing up and entering. Everything
 * drawn comes from `App.lx.lxwInfo`: showing the page asks the server for it, and
 * `LXW_INFO_UPDATE` redraws the page. When the clock of a state runs out, the page asks again, so
 * it moves from one state to the next by itself. A tap on the main button is checked locally first
 * and then sent as a sign-up or an entry, depending on the state.
 */
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language, type TextArgument } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { column, image, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import {
  caption,
  figure,
  glassPanel,
  ONE_LINE,
  page,
  sectionHeading,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { HelpType } from "@/widgets/tips/HelpType";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { WAR_SCENE, WAR_SWITCH, WarOption, WarState } from "../protocol";
import { warChecks } from "../redPoints";
import { mayJoinWar, WAR_REWARDS, warEntries } from "../rules";
import { campArt } from "../warArt";
import { LingXiaoWarRewardPop } from "./LingXiaoWarRewardPop";

/** The clock of a state runs on a little, so that the server has surely moved on when it is asked. */
const GRACE_SECONDS = 3;
/**
 * The text before the clock, by state; each state has its own, since `time` means the end of
 * whichever state is running.
 */
const STATE_KEYS: Readonly<Record<number, string>> = {
  [WarState.Over]: "lxw24",
  [WarState.SignUp]: "lxw25",
  [WarState.Closed]: "lxw26",
  [WarState.Open]: "lxw27",
};
const CREST = { width: 96, height: 96 };

const warSkin = skin("LingXiaoWarView", () => {
  const helpBtn = smallButton("lxw_help");
  const rankBtn = smallButton("lxw_ranks");
  const rewardBtn = smallButton("lxw_packs");
  const timeTxt = countdown(undefined, { ...ONE_LINE, size: 22 });
  // The stamps and the waiting text start hidden, because only `updateState` knows which of them
  // fits.
  const signImg = stamp("lxw_signed", "jade", { alignSelf: "center", visible: false });
  const endImg = stamp("lxw_ended", "grey", { alignSelf: "center", visible: false });
  const descImg = caption("lxw_wait", { textAlign: "center", visible: false });
  const countTxt = caption({ textAlign: "center" });
  const enterBtn = effectButton("37", { alignSelf: "center" });
  const rankTimeTxt = countdown("lxw_rank_ends", { textAlign: "center" });
  const itemGroup = rewardStrip();
  const crests = row(
    { justify: "center", gap: spacing.lg },
    image(campArt.crest(1), CREST),
    figure("lxw_versus", { size: 40 }),
    image(campArt.crest(2), CREST),
  );
  return {
    root: page(
      { gap: spacing.md },
      row({ gap: spacing.sm }, rankBtn, rewardBtn, spacer(), helpBtn),
      crests,
      glassPanel({ gap: spacing.sm }, timeTxt, signImg, endImg, descImg, countTxt, enterBtn, rankTimeTxt),
      column({ gap: spacing.sm }, sectionHeading("public107"), itemGroup),
      scroller({ flex: 1 }, howTo("sky_war")),
    ),
    parts: {
      helpBtn,
      rankBtn,
      rewardBtn,
      timeTxt,
      signImg,
      endImg,
      descImg,
      countTxt,
      enterBtn,
      rankTimeTxt,
      itemGroup,
    },
  };
});

/** The way to the war: when the next one is, signing up for it, and entering. */
export class LingXiaoWarView extends BaseUI<PartsOf<typeof warSkin>> {
  /** Whether the player was signed up when the page was last drawn. */
  private preJoin: boolean | undefined;

  constructor() {
    super("LingXiaoWarView", warSkin);
  }

  /**
   * Asks anew at each showing, as the state may have moved on meanwhile. The second request
   * concerns the time at which this scene may be entered again.
   */
  pageShown(): void {
    LingXiaoMsgProxy.sendWarOption(WarOption.Info);
    MapMsgProxy.sendDevilLeaveTime(WAR_SCENE);
  }

  protected override initData(): void {
    const { helpBtn, rankBtn, rewardBtn, enterBtn, itemGroup, timeTxt } = this.parts;
    itemGroup.goods = previewGoods(WAR_REWARDS.shown);
    TweenPlugin.showRewardTween(itemGroup);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HelpType.LINGXIAO_WAR));
    this.onTap(rankBtn, () => SwitchHelps.openLingXiaoWarRank());
    bindRanksDot(rankBtn, RankType.LXW_FAMILY_RANK, RankType.LXW_SELF_RANK);
    this.onTap(rewardBtn, () => App.ui.popup(UIConst.LINGXIAO_WAR, LingXiaoWarRewardPop));
    this.onTap(enterBtn, this.__enterHandler);
    // Closes the circle: the clock ends, the info is asked for, and the answer redraws the page
    // with the next state and its end.
    timeTxt.on("complete", () => LingXiaoMsgProxy.sendWarOption(WarOption.Info));
    bindRedPoint(rewardBtn, warChecks.lingxiaoWarRewardRed, [GEvent.GOODPACKAGE_UPDATE, GEvent.LXW_MAP_SCORE]);
    this.refreshOn([GEvent.LXW_INFO_UPDATE], this.updateView);
    this.updateView();
  }

  /**
   * Entries left this week. It is read at each use, so it follows the latest info.
   */
  private get lastCount(): number {
    return warEntries() - App.lx.lxwInfo.count;
  }

  private updateView(): void {
    const { countTxt, timeTxt, rankTimeTxt } = this.parts;
    const { state, time, rtime } = App.lx.lxwInfo;
    const color = this.lastCount > 0 ? Color.s4eff28 : Color.sff2d2d;
    countTxt.richText = Language.getString("lxw17", color, this.lastCount, warEntries());
    this.updateState();
    const isOpen = PrivilegeHelp.isOpenBySubtype(WAR_SWITCH, false);
    timeTxt.textKey = STATE_KEYS[state];
    // A state ending at second 1000 lets the clock run to 1003. While the switch is closed there
    // is no clock, and the line below puts the condition for opening in its place.
    timeTxt.endSecond = isOpen ? time + GRACE_SECONDS : undefined;
    if (!isOpen) timeTxt.richText = PrivilegeHelp.getCondDescByType(WAR_SWITCH);
    rankTimeTxt.set({ endSecond: rtime, visible: isOpen });
  }

  /**
   * Signed up before the start, the player sees the stamp and the waiting text instead of the
   * button and the count. Once the war is open the button returns, now for entering. After the war
   * only the end stamp and the count remain.
   */
  private updateState(): void {
    const { enterBtn, signImg, endImg, descImg, countTxt } = this.parts;
    const { state, join } = App.lx.lxwInfo;
    const isOpen = state === WarState.Open;
    // Signing up leads to waiting only until the opening: with `join` set, `SignUp` and `Closed`
    // await, while `Open` and `Over` do not.
    const awaits = join && !isOpen && state !== WarState.Over;
    endImg.visible = state === WarState.Over;
    signImg.visible = descImg.visible = awaits;
    countTxt.visible = !awaits;
    enterBtn.set({
      visible: state !== WarState.Over && !awaits,
      label: Language.getString(isOpen ? "lxw15" : "lxw16"),
      effVisible: isOpen,
    });
    // The tip belongs to the moment of signing up. On the first drawing `preJoin` is undefined,
    // not false, so a player who signed up earlier gets no tip when he opens the page.
    if (awaits && this.preJoin === false) showTip("lxw19");
    this.preJoin = join;
  }

  /**
   * Goes from the general to the particular: the switch, then the reasons of the war itself, then
   * the request. Only entering also asks the scene whether it can be left; signing up doesn't move
   * the player.
   */
  private __enterHandler(): void {
    if (!PrivilegeHelp.isOpenBySubtype(WAR_SWITCH)) return;
    const refusal = this.refusal();
    if (refusal) showTip(...refusal);
    else if (App.lx.lxwInfo.state !== WarState.Open) LingXiaoMsgProxy.sendWarOption(WarOption.SignUp);
    else if (App.scene.isCanSwitc()) LingXiaoMsgProxy.sendWarOption(WarOption.Enter);
  }

  /**
   * The first reason that stands in the way, as arguments for `showTip`, or undefined if there is
   * none. The order matters: the entries are looked at last, so a player who comes at the wrong
   * time hears about the time and not about his entries.
   */
  private refusal(): [key: string, ...args: TextArgument[]] | undefined {
    const { state, join, time } = App.lx.lxwInfo;
    const now = App.clock.serverSecond;
    // Without a known time the value falls far below 0, and nobody is held back.
    const wait = (App.campaign.enterTimeDict.wxzc ?? 0) - now;
    if (state === WarState.Open && wait > 0) return ["turnupboss09", wait];
    // Before the opening the button can only mean signing up, so being signed up already is a
    // reason to refuse.
    if (state !== WarState.Open) {
      if (join) return ["lxw18"];
      // Held at 0, because `time` can already lie behind the clock while the next info is under
      // way.
      if (state === WarState.Over) return ["lxw28", DateUtil.formatDateBySec5_3(Math.max(0, time - now))];
      if (state === WarState.Closed) return ["lxw23"];
    }
    // Holds for signing up and entering alike. Whoever has signed up passes even with no entry
    // left.
    return mayJoinWar(App.lx.lxwInfo) ? undefined : ["lxw29"];
  }
}
