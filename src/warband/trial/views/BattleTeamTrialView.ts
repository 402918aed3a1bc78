/*
 * Lets members of a band choose a difficulty, gather a team and start the climb. `select` stores
 * the choice in `currTemp`, from which prizes, record, invitations and the challenge are taken.
 * `initData` draws from the data at hand and then asks for fresh ranks and trial state, whose
 * events redraw the parts concerned. A team outweighs the local choice: a member's list is turned
 * back to the team's difficulty, while the captain's choice is sent on. Starting only sends a
 * request, and the map is entered on a separate event.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { mergeGoods } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { difficultyOf, layerPrizes } from "@/pve/fallFairy/rules";
import { FallFairyTypeItem } from "@/pve/fallFairy/views/FallFairyTypeItem";
import { TeamSlots } from "@/pve/fallFairy/views/TeamSlots";
import { TeamStartBar } from "@/pve/fallFairy/views/TeamStartBar";
import { type EntryCheck, enterCamp, enterMap } from "@/pve/modes/entry/enterCamp";
import { usualChecks } from "@/pve/modes/entry/usualChecks";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { popInSides } from "@/widgets/effects/popInSides";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import {
  caption,
  glassPanel,
  helpButton,
  ONE_LINE,
  page,
  panel,
  sectionHeading,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { BattleTeamMsgProxy } from "../../model/BattleTeamMsgProxy";
import { TrialOp } from "../../model/protocol";
import { BAND_SIZE } from "../../model/rules";
import { TRIAL_TICKET, trialPrice } from "../rules";
import { TrialTab } from "../TrialTab";

/**
 * Differs from the fall-fairy item in where it reads the open difficulty and in its pictures.
 */
class BattleTeamTrialItem extends FallFairyTypeItem {
  constructor() {
    super("BattleTeamTrialItem");
  }

  protected override get openTo(): number {
    // Before the band's data has come, the first difficulty counts as open, the same default as in
    // `isOpenToBand`.
    return App.bt.btTrialTeamInfo.diff ?? 1;
  }

  protected override picture(difficulty: number): string {
    return `battleteamtrial_json.btt_type_bg_${difficulty}_png`;
  }
}

/**
 * The two callbacks are passed in because the slots and the start bar take them while the skin is
 * being built.
 */
const trialSkin = (invite: () => void, start: () => void) =>
  skin("BattleTeamTrialView", () => {
    const typeList = list({
      renderer: BattleTeamTrialItem,
      horizontal: true,
      requireSelection: true,
      gap: spacing.sm,
    });
    const recordIcon = image({ width: 64, height: 64 });
    const recordTxt = caption({ ...ONE_LINE, textAlign: "left", maxWidth: 110 });
    const recordGroup = column(
      { left: 0, top: 0, align: "start", touchThrough: false },
      caption("bt85"),
      row({ gap: spacing.xs }, recordIcon, recordTxt),
    );
    const rankView = new NewRankEnterView().set({ horizontalCenter: 0, top: -10 });
    const helpBtn = helpButton({ right: 0, top: 0 });
    const chatBtn = smallButton("bt68", { right: 0, bottom: 0 });
    const bestNum = pictureNumber();
    const bestGroup = glassPanel(
      { left: 0, bottom: 0, padding: [spacing.xs, spacing.sm] },
      row({ gap: spacing.xs }, caption("band_trial_best", { wordWrap: false }), bestNum),
    );
    const scene = group({ flex: 1, alignSelf: "stretch" }, recordGroup, bestGroup, rankView, helpBtn, chatBtn);
    const slots = new TeamSlots(BAND_SIZE, invite);
    const goodsList = rewardStrip({ size: 56 });
    const startBar = new TeamStartBar({
      // A function, so the bar gets the present counts whenever it asks, and not those from the
      // time of building.
      counts: () => App.bt.trialCampInfo,
      price: trialPrice,
      buy: () => BattleTeamMsgProxy.sendTrialEnterTeam(TrialOp.Buy),
      stake: (stakes) => BattleTeamMsgProxy.sendTrialEnterTeam(TrialOp.Stake, Number(stakes)),
      start,
      instead: useTicket,
    });
    const root = page(
      { gap: spacing.sm },
      scroller({ height: 162, scrollPolicyV: "off" }, typeList),
      scene,
      slots,
      panel(sectionHeading("challenge50"), row(spacer(), goodsList, spacer())),
      startBar,
    );
    return {
      root,
      parts: {
        typeList,
        recordGroup,
        recordIcon,
        recordTxt,
        bestGroup,
        bestNum,
        rankView,
        helpBtn,
        chatBtn,
        goodsList,
        startBar,
      },
    };
  });

/** The band has climbed the difficulty before to its top. */
const isOpenToBand = {
  // With `diff` 3, the difficulties 1 to 3 hold and 4 does not.
  holds: (camp) => difficultyOf(camp) <= (App.bt.btTrialTeamInfo.diff ?? 1),
  tip: () => ["fallf_closed"],
} satisfies EntryCheck;

/**
 * The same two conditions that `invite` checks, but as a plain answer without a tip.
 */
const canPlay = (camp: CampTemp): boolean => isOpenToBand.holds(camp) && usualChecks.reached.holds(camp);

/** A ticket that is held is better than a purchase. */
function useTicket(): boolean {
  const { trialCampInfo } = App.bt;
  // With `ic` 3 and a count of 2 the ticket is offered; at 3 the answer is false without the goods
  // being asked. A missing `ic` counts as 0.
  return App.bt.getTrialCount() < (trialCampInfo.ic ?? 0) && App.goods.offerUse(TRIAL_TICKET);
}

/** Where members of a war band gather for its trial. */
export class BattleTeamTrialView extends BaseUI<PartsOf<ReturnType<typeof trialSkin>>> {
  /**
   * Undefined until the first `select`, and also when the list has no camps.
   */
  private currTemp: CampTemp | undefined;

  constructor() {
    // The callbacks are wrapped in arrows because `this` may not be used before `super` returns,
    // so they must not be called while the skin is built.
    super(
      "BattleTeamTrialView",
      trialSkin(
        () => this.invite(),
        () => this.challenge(),
      ),
    );
  }

  protected override initEvent(): void {
    const { typeList, recordGroup, rankView, helpBtn, chatBtn, startBar } = this.parts;
    this.addEnginEvent(typeList, "change", this.select);
    // Without a chosen camp the tap does nothing.
    this.onTap(recordGroup, () => this.currTemp && App.ui.showPopup("BTTrialRecordPop", difficultyOf(this.currTemp)));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "BAND_TRIAL"));
    this.onTap(chatBtn, () => void App.ui.showPopup("BattleTeamTrialChatPop"));
    // Does not open the ranks itself but sends an event that names their tab.
    rankView.rankFunc = () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, TrialTab.Ranks);
    this.refreshOn([GEvent.MY_TEAM_UPDATE], this.showTeamInfo);
    this.refreshOn([GEvent.BT_TRIAL_INFO_UPDATE], () => startBar.updateCount());
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.showLeader);
    this.refreshOn([GEvent.BT_TRIAL_TEAM_INFO], () => {
      // The items stay the same when the band's data changes, but `openTo` reads `diff` from it,
      // so the rows have to be told to draw again.
      for (const item of typeList.rows) item.redraw();
      this.showRecord();
      this.showBest();
    });
    this.addGevent(GEvent.FALL_FAIRY_ENTER, this.enterMapHandler);
  }

  protected override initData(): void {
    const { typeList, helpBtn, chatBtn, startBar } = this.parts;
    // Copied, because `sort` works in place and would otherwise reorder the array that was handed
    // out.
    const camps = [...App.campaign.getCampsByType(CampType.WarBandTrial)];
    // Must be filled before the next line, since `teamIndex` searches these items.
    typeList.items = camps.sort((a, b) => difficultyOf(a) - difficultyOf(b));
    // The team's difficulty comes first, otherwise the hardest that can be played: if places 0 to
    // 2 pass, it is 2. If none passes, the search gives -1 and `Math.max` makes it 0.
    typeList.selectedIndex = this.teamIndex >= 0 ? this.teamIndex : Math.max(0, typeList.items.findLastIndex(canPlay));
    // Called directly, so that `currTemp`, prizes and record are set without waiting for a tap.
    this.select();
    typeList.scrollToIndex(typeList.selectedIndex);
    this.showBest();
    this.showTeamInfo();
    startBar.updateCount();
    popInSides(typeList.rows, [helpBtn, chatBtn]);
    RankMsgProxy.getRankList(RankType.BATTLE_TEAM_TRIAL);
    BattleTeamMsgProxy.sendTrialEnterTeam(TrialOp.Refresh);
  }

  /** Where the difficulty stands that the team has gathered for; below 0 without a team. */
  private get teamIndex(): number {
    const { tid, sceneid } = App.team.myTeam;
    // Also -1 when there is a team but its scene is not among these camps, so a team for another
    // dungeon counts as none here.
    return tid ? this.parts.typeList.items.findIndex(({ mapid }) => mapid === sceneid) : -1;
  }

  /** The captain chooses for the whole team, which may go on to a harder one after each climb. */
  private select(): void {
    const { typeList, goodsList } = this.parts;
    const { isCaptain } = App.team.myTeam;
    const { teamIndex } = this;
    // Worked out before the selection is turned back below, so it tells what was tapped.
    const isOther = teamIndex >= 0 && teamIndex !== typeList.selectedIndex;
    if (isOther && !isCaptain) {
      showTip("band_trial_fixed");
      // Comes before `selectedItem` is read, so `currTemp` becomes the team's camp and not the one
      // that was tapped.
      typeList.selectedIndex = teamIndex;
    }
    this.currTemp = typeList.selectedItem;
    if (!this.currTemp) return;
    // A captain may look at a difficulty that cannot be played yet: its prizes and record are
    // shown, but the team is not moved to it.
    if (isOther && isCaptain && canPlay(this.currTemp)) {
      BattleTeamMsgProxy.sendTrialEnterTeam(TrialOp.Turn, this.currTemp.mapid);
    }
    goodsList.goods = mergeGoods(layerPrizes(this.currTemp));
    this.showRecord();
  }

  private showTeamInfo(): void {
    const { typeList } = this.parts;
    // Members follow the team. The captain is left out, or any team update would throw the list
    // back from a difficulty being looked at.
    if (this.teamIndex >= 0 && !App.team.myTeam.isCaptain && this.teamIndex !== typeList.selectedIndex) {
      typeList.selectedIndex = this.teamIndex;
      // The selection now equals the team's, so `select` neither shows the tip nor sends a
      // request; it only brings `currTemp` and the views up to date.
      this.select();
      typeList.scrollToIndex(this.teamIndex);
    }
    this.parts.startBar.isFull = App.team.myTeam.ps.length >= BAND_SIZE;
  }

  private showRecord(): void {
    // Undefined without a chosen camp, before the records have come, or when nobody holds one; the
    // group is hidden in all three cases.
    const record = this.currTemp && App.bt.btTrialTeamInfo.rd?.[difficultyOf(this.currTemp)];
    const { recordGroup, recordIcon, recordTxt } = this.parts;
    recordGroup.visible = record !== undefined;
    if (!record) return;
    recordIcon.source = IconManager.getBattleTeamBadge(record.badge);
    recordTxt.text = record.name;
  }

  /** The score that the next climb has to beat. */
  private showBest(): void {
    const { ds = 0, ods = 0 } = App.bt.btTrialTeamInfo;
    // With `ds` 12 and `ods` 10 the number is 12. If both are missing it is 0, and the group is
    // hidden.
    const best = Math.max(ds, ods);
    const { bestGroup, bestNum } = this.parts;
    bestGroup.visible = best > 0;
    bestNum.text = best;
  }

  private showLeader(): void {
    // Becomes undefined when the ranks have not come or their list is empty.
    this.parts.rankView.firstPlayerInfo = App.rank.getData(RankType.BATTLE_TEAM_TRIAL)?.list[0];
  }

  private invite(): void {
    enterCamp(this.currTemp, {
      checks: [isOpenToBand, usualChecks.reached],
      // The popup gets the map's id, which its rows carry on as the place to call members to.
      request: ({ mapid }) => void App.ui.showPopup("BattleTeamTrialListPop", mapid),
    });
  }

  private challenge(): void {
    // Asks for one thing more than `invite`: the scene must allow a switch, since a challenge
    // leads away from the present map.
    enterCamp(this.currTemp, {
      checks: [isOpenToBand, usualChecks.reached, usualChecks.canSwitch],
      // Only sends the request; the change of map happens in `enterMapHandler`.
      request: ({ mapid }) => BattleTeamMsgProxy.sendTrialEnterTeam(TrialOp.Challenge, mapid),
    });
  }

  private enterMapHandler(): void {
    // Asked before the team is looked at, so a refusal leaves the team as it was.
    if (!App.scene.isCanSwitc(false)) return;
    const { myTeam } = App.team;
    // Without a team or a scene there is nowhere to go, so what is left of the team is cleared and
    // the player stays here.
    if (!myTeam.tid || !myTeam.sceneid) {
      myTeam.reset();
      return;
    }
    // This and the next call come before `enterMap`, so the dungeon's state is already set when
    // the change of map begins.
    App.fallfairy.isEnter = true;
    App.fallfairy.forgetTeam();
    enterMap(myTeam.sceneid, [UIConst.BATTLE_TEAM_TRIAL]);
  }
}
