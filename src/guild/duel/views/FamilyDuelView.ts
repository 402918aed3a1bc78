/*
 * Draws the guild's duel page from the shared duel state and sends the player's actions to the
 * server. Buttons change no state themselves: a request goes out, the answer is stored by the
 * message proxy, and its event brings the view back to `updateView`. Opening the page draws what
 * is known first and then asks for fresh information. The same page serves each step of the duel,
 * so most of the work lies in deciding which parts are visible. Being let into the fight arrives
 * as an event too, and leads to the map.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { badgePicture } from "@/guild/model/guildArms";
import { isMember } from "@/guild/model/isMember";
import { Position } from "@/guild/model/positions";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { personHead } from "@/social/people/personHead";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import { BaseListTween3 } from "@/widgets/lists/BaseListTween";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  caption,
  colors,
  figure,
  glassPanel,
  heading,
  ONE_LINE,
  page,
  plusButton,
  progressBar,
  RED_DOT,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { FamilyDuelMsgProxy } from "../FamilyDuelMsgProxy";
import { type DuelFoe, DuelOp, DuelOutcome, DuelStep } from "../protocol";
import { DUEL_CHALLENGES, DUEL_MAP } from "../rules";
import { FamilyDuelBattleRankPop } from "./FamilyDuelBattleRankPop";
import { FamilyDuelRecordPop } from "./FamilyDuelRecordPop";
import { FamilyDuelRewardPop } from "./FamilyDuelRewardPop";

/**
 * A foe's life counts in thousandths, so `l` = 450 fills 45 percent of the bar.
 */
const FULL = 1000;
const HELP = "FAMILY_DUEL";

const foeSkin = skin("FamilyDuelFoeItem", () => {
  const head = personHead({ size: 56 });
  const nameTxt = heading();
  const capTxt = caption();
  const lifeBar = progressBar({
    tone: "red",
    labelled: false,
    maximum: FULL,
    value: FULL,
    width: 150,
    height: 12,
    alignSelf: "start",
  });
  const rankBtn = smallButton("fd_rank", { width: 76 });
  const fightBtn = smallPrimaryButton("fd_challenge", { width: 88 });
  const felledImg = stamp("fd_felled_stamp", "grey");
  const text = column({ flex: 1, gap: 2 }, nameTxt, capTxt, lifeBar);
  const mainGroup = rowPlate(head, text, rankBtn, fightBtn, felledImg);
  return { root: mainGroup, parts: { mainGroup, head, nameTxt, capTxt, lifeBar, rankBtn, fightBtn, felledImg } };
});

/** A member of the other guild. The first of them come in from their side. */
class FamilyDuelFoeItem extends BaseItemRenderer<DuelFoe, PartsOf<typeof foeSkin>> {
  private readonly entrance = new BaseListTween3();

  constructor() {
    super(foeSkin);
  }

  protected override initEvent(): void {
    const { rankBtn, fightBtn } = this.parts;
    // The entrance animation is tied to the row's lifetime, so it ends with the row.
    this.own(() => this.entrance.dispose());
    // The row's data is read at the tap, since a row can be given another foe after its handlers
    // are set.
    this.onTap(rankBtn, () => App.ui.popup("FamilyDuelFrame", FamilyDuelBattleRankPop, null, this.data?.uid ?? 0));
    this.onTap(fightBtn, () => this.data && challenge(this.data));
  }

  protected override dataChanged(foe: DuelFoe): void {
    const { head, nameTxt, capTxt, lifeBar, fightBtn, felledImg } = this.parts;
    head.player = foe;
    nameTxt.text = foe.name;
    capTxt.text = Language.getString("guild_squad_power", StringUtil.formatNumber_2(Number(foe.cap)));
    lifeBar.value = foe.l;
    // A fight needs a foe still standing, the fight step, a player who takes part, and a duel not
    // yet decided. Three of these come from the shared state, not from the foe.
    fightBtn.visible = foe.l > 0 && App.fd.currStep === DuelStep.Fight && !App.fd.isMiss && !App.fd.info.win;
    // With no challenge left the button stays, without its dot; a tap then gives a tip.
    showRedPoint(fightBtn, App.fd.fdc > 0);
    felledImg.visible = foe.l <= 0;
    this.entrance.registerTarget(this, this.itemIndex);
    this.entrance.enterTween();
  }
}

/**
 * Checks the count first, then whether the scene may be switched, and only then sends the request.
 * The map is not entered here: that waits for the server's answer, which brings the key of the
 * fight.
 */
function challenge({ uid }: DuelFoe): void {
  if (App.fd.fdc <= 0) showTip("campaign5");
  else if (App.scene.isCanSwitc()) FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.Challenge, uid);
}

const duelSkin = skin("FamilyDuelView", () => {
  const button = (key: string) => smallButton(key, { width: 100 });
  const [recordBtn, rankBtn, rewardBtn, helpBtn] = [
    button("crossarena15"),
    button("lxw_ranks"),
    button("fd_14"),
    button("lxw_help"),
  ];
  // A function, because both guilds need display objects of their own; the parts below name them
  // apart.
  const side = () => {
    const badgeImg = image("", { width: 56, height: 56 });
    const nameTxt = caption({ ...ONE_LINE, textAlign: "center", maxWidth: 150 });
    return { badgeImg, nameTxt, view: column({ flex: 1, gap: 2, align: "center" }, badgeImg, nameTxt) };
  };
  const [own, foe] = [side(), side()];
  const scoreTxt = figure({ ...ONE_LINE, size: 34, width: 120, textAlign: "center" });
  const timeTxt = countdown(undefined, { ...ONE_LINE, textAlign: "center", size: textSizes.body });
  const stateTxt = caption({ ...ONE_LINE, textAlign: "center", textColor: colors.textGold });
  const foes = list({ renderer: FamilyDuelFoeItem, gap: spacing.xs });
  const foeGroup = scroller({ flex: 1 }, foes);
  // Takes the place of the foes' list while that is empty; `updateView` shows one of the two.
  const waitGroup = group({ flex: 1 }, howTo("guild_duel").set({ left: 0, right: 0 }));
  const countTxt = caption({ ...ONE_LINE });
  const addBtn = plusButton();
  const countGroup = row({ gap: spacing.sm, justify: "center" }, countTxt, addBtn);
  const mainBtn = effectButton("familybattle06", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.sm, justify: "center" }, recordBtn, rankBtn, rewardBtn, helpBtn),
      glassPanel({ padding: spacing.sm, gap: spacing.xs }, row(own.view, scoreTxt, foe.view), timeTxt, stateTxt),
      foeGroup,
      waitGroup,
      countGroup,
      mainBtn,
    ),
    parts: {
      recordBtn,
      rankBtn,
      rewardBtn,
      helpBtn,
      scoreTxt,
      timeTxt,
      stateTxt,
      foes,
      foeGroup,
      waitGroup,
      countTxt,
      addBtn,
      countGroup,
      mainBtn,
      ownBadge: own.badgeImg,
      ownTxt: own.nameTxt,
      foeBadge: foe.badgeImg,
      foeTxt: foe.nameTxt,
    },
  };
});

/** How the guild stands, where neither the foes nor a button tell it. */
function stateKey(): string | undefined {
  // The order of the tests matters: a decided duel outranks the list of foes, and that list
  // outranks the sign-up.
  const { info, currStep, enemyList, isMiss } = App.fd;
  if (!App.family.isJoin) return undefined;
  // `win` is 0 while the duel is open, so it passes this line until there is an outcome.
  if (info.win) return info.win === DuelOutcome.Won ? "fd_state_won" : "fd_state_lost";
  // With foes listed, a player who takes part needs no text, as the rows speak for themselves.
  if (enemyList.length > 0) return isMiss ? "fd_state_watches" : undefined;
  if (info.join) return "fd_state_signed";
  // A guild that has not signed up has missed the duel during pairing, paired and fight. During
  // sign-up it still can, and after the end there is nothing to tell.
  return currStep === DuelStep.SignUp || currStep === DuelStep.Over ? undefined : "fd_state_missed";
}

/** The duel of the guild: the members of the other one, and how many of each have been felled. */
export class FamilyDuelView extends BaseUI<PartsOf<typeof duelSkin>> {
  constructor() {
    super("FamilyDuelView", duelSkin);
  }

  protected override initEvent(): void {
    const { recordBtn, rankBtn, rewardBtn, helpBtn, addBtn, mainBtn, timeTxt } = this.parts;
    this.onTap(recordBtn, () => App.ui.popup("FamilyDuelFrame", FamilyDuelRecordPop));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.FAMILY_DUEL]));
    bindRanksDot(rankBtn, RankType.FAMILY_DUEL);
    this.onTap(rewardBtn, () => App.ui.popup("FamilyDuelFrame", FamilyDuelRewardPop));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", HELP));
    this.onTap(addBtn, this.offerChallenge);
    this.onTap(mainBtn, this.__mainBtnHandler);
    // When the countdown runs out the record is asked for again, which brings in the next step and
    // its end.
    timeTxt.on("complete", this.refresh, this);
    // The guild's own event is needed as well, since name, badge, membership and rank all shape
    // the page.
    this.refreshOn([GEvent.FAMILY_DUEL_INFO, GEvent.FAMILY_DUEL_COUNT, GEvent.FAMILY_INFO], this.updateView);
    // The proxy stores the key before it sends this event, so it is in place when the map is
    // entered.
    this.addGevent(GEvent.FAMILY_DUEL_ENTER, () => enterMap(DUEL_MAP, ["FamilyDuelFrame"]));
  }

  protected override initData(): void {
    this.updateView();
    this.refresh();
  }

  private refresh(): void {
    // Without a guild the id is sent as 0, so the request goes out for such a player too.
    FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.Info, App.family.familyInfo.id ?? 0);
  }

  private updateView(): void {
    const { parts } = this;
    const { info, currStep, nexiTime, enemyList, fdc, isMiss } = App.fd;
    const { n = "--", badge } = App.family.familyInfo;
    // Before any foe is known the score reads "0 : 0" and the other side shows a stock text for
    // its name.
    const { felled = [0, 0], other = {} } = info;
    parts.ownBadge.source = badgePicture(badge);
    parts.ownTxt.text = n;
    parts.foeBadge.source = badgePicture(other.badge);
    parts.foeTxt.text = other.n ?? Language.getString("familybattle08");
    parts.scoreTxt.text = felled.join(" : ");
    // The text key depends on the step, for instance "fd_3_4" in the fight. The countdown includes
    // the grace time: a step ending at second 5000 counts down to 5010.
    parts.timeTxt.set({ textKey: `fd_3_${currStep}`, endSecond: nexiTime });
    const state = stateKey();
    parts.stateTxt.set({ visible: state !== undefined, text: state ? Language.getString(state) : "" });
    parts.foeGroup.visible = enemyList.length > 0;
    parts.waitGroup.visible = enemyList.length === 0;
    // Those still standing come first, and within both groups the strongest. Foes with life 0, 300
    // and 1000 and power 900, 500 and 700 appear as 700, 500, 900. The copy keeps the stored list
    // in its own order.
    parts.foes.items = [...enemyList].sort(
      (a, b) => Number(b.l > 0) - Number(a.l > 0) || Number(b.cap) - Number(a.cap),
    );
    // Challenges are of use only to someone who can still fight, so the count and the plus button
    // vanish together.
    parts.countGroup.visible = currStep === DuelStep.Fight && !isMiss && !info.win;
    const color = fdc > 0 ? Color.C : Color.D;
    parts.countTxt.richText = Language.getString("fd_count", color, fdc, DUEL_CHALLENGES);
    this.updateMainButton();
  }

  private updateMainButton(): void {
    const { mainBtn } = this.parts;
    const { info, currStep, isMiss } = App.fd;
    const { isJoin } = App.family;
    const signsUp = currStep === DuelStep.SignUp && !info.join;
    // A reward waits when there is an outcome, the player took part, and `state` does not yet mark
    // it as claimed. `claimKey` reads as lost for anything but a win, but is used only when this
    // holds.
    const claims = Boolean(info.win) && !isMiss && !info.state;
    const claimKey = info.win === DuelOutcome.Won ? "fd_claim_won" : "fd_claim_lost";
    // One button does three jobs: joining a guild, signing up and claiming. With none of them due
    // it is hidden.
    mainBtn.visible = !isJoin || signsUp || claims;
    // The label puts joining before claiming, and claiming before signing up. The dot marks a
    // claim for everybody, but a sign-up just for those with the deputy's rights; others see the
    // button without it.
    mainBtn.set({
      label: Language.getString(!isJoin ? "family_join" : claims ? claimKey : "familybattle06"),
      icon: claims || App.family.holds(Position.Deputy) ? RED_DOT : "",
    });
  }

  /**
   * Follows the same order as the label: membership, claim, sign-up. Rank is tested after the
   * claim, so that plain members can take their reward and are refused only at the sign-up.
   */
  private __mainBtnHandler(): void {
    if (!isMember()) return;
    if (App.fd.info.win) FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.Claim);
    else if (!App.family.holds(Position.Deputy)) showTip("fd_officers");
    else FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.SignUp);
  }

  private offerChallenge(): void {
    // The number already bought is the index of the next price. With prices 10, 20 and 30 and two
    // bought, the third costs 30; with three bought there is no entry, and the player is told so.
    const price = App.fd.buyConfig[App.fd.bought];
    if (price === undefined) showTip("fd_no_more");
    else
      Alert.show(Language.getString("fd_buy", price), {
        // The price shown in the question is kept and sent along, so the request names the amount
        // the player agreed to even if the count changes while the question is open.
        confirm: () => FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.Buy, price),
      });
  }
}
