/*
 * Lists the bosses of both shura camp types and shows the prizes of the chosen one, the challenges
 * left and the time until more come back. The challenge state lives in App.campaign.taleInfo,
 * which recover can change in place, while the chosen camp is read from currTemp. Events redraw
 * the page through updateView, and the heartbeat goes through updateRecoveryTime, which redraws
 * just the countdown unless the count has changed. A tap on the challenge button hands a list of
 * checks to enterCamp, and having no challenge leads to the offer to buy one.
 */
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { CondHelp } from "@/core/conditions/CondHelp";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { column } from "@/engine";
import { tierGoods } from "@/pve/bossHall/rules";
import { FirstKillerPlate } from "@/pve/bossHall/views/FirstKillerPlate";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampNumAlert } from "@/widgets/buy/CampNumAlert";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { caption } from "@/widgets/theme";
import { CampType } from "../../campaign/camps";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { recover } from "../../modes/steps/recovery";
import { SHURA_TICKET, SHURA_UI_DATA, ShuraRequest, ShuraTab } from "../protocol";
import { REENTRY_SECONDS, SHURA_TYPES, ShuraPrize, shuraChallenges, shuraLimits } from "../rules";
import { ShuraBossItem } from "./ShuraBossItem";

const ICON_SIZE = 48;

/** Bosses to be fought alone, for challenges that come back with time. */
export class ShuraView extends BossPage {
  /**
   * Field initialisers run once the base constructor has returned, so parts must be ready by then,
   * and the base constructor must not call methods that use these fields.
   */
  private readonly killer = this.parts.scene.addChild(new FirstKillerPlate(true).set({ right: 0, top: 44 }));
  private readonly ascPreGroup = rewardStrip({ size: ICON_SIZE });
  private readonly killPreGroup = rewardStrip({ size: ICON_SIZE });

  constructor() {
    super("ShuraView", { bosses: ShuraBossItem }, "SHURA");
    const { extras } = this.parts;
    extras.addChild(column({ flex: 1 }, caption("shura_lucky", { textAlign: "center" }), this.ascPreGroup));
    extras.addChild(column({ flex: 1 }, caption("shura5", { textAlign: "center" }), this.killPreGroup));
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.addBtn, this.__buyCountHandler);
    this.addGevent(QVEvent.HEARTBEAT, this.updateRecoveryTime);
    this.refreshOn([GEvent.TALE_INFO_UPDATE, GEvent.DEVIL_LEAVE_TIME], this.updateView);
  }

  protected override initData(): void {
    // The camps of FirstShura come before those of Shura, because flatMap keeps the order of
    // SHURA_TYPES.
    const bosses = SHURA_TYPES.flatMap((type) => App.campaign.getCampsByType(type));
    // The furthest boss within reach is preselected: with five bosses and the first three
    // reachable, index 2. With none reachable the search gives -1, which is raised to 0 below.
    const last = bosses.findLastIndex((camp) => CondHelp.isReachByTemp(camp));
    this.listBosses(bosses, Math.max(0, last));
    App.guide.execute(GuideView.Shura, 2, this.parts.challengeBtn);
  }

  protected override showBoss(camp: CampTemp | undefined): void {
    super.showBoss(camp);
    // With no camp, tierGoods is given undefined in place of the prizes.
    this.ascPreGroup.goods = tierGoods(camp?.pre, ShuraPrize.Lucky);
    this.killPreGroup.goods = tierGoods(camp?.pre, ShuraPrize.First);
    // The request names CampType.Shura even when the boss shown belongs to FirstShura.
    MapMsgProxy.sendDevilLeaveTime(CampType.Shura);
  }

  protected override updateView(): void {
    // Without a chosen boss, id 0 is looked up. The result is read without a null check, so the
    // lookup has to return an object for that id too.
    const state = App.campaign.getCampVoById(this.currTemp?.tid ?? 0);
    this.killer.boss = state;
    this.killPreGroup.claimed = state.beaten === true;
    const { taleNum = 0 } = App.campaign.taleInfo;
    this.showCount(Language.getString("teamcopy32", taleNum > 0 ? Color.C : Color.D, taleNum, shuraLimits().most));
    this.showRecovery(recover(App.campaign.taleInfo, shuraChallenges, App.clock.serverSecond));
    // True needs both a challenge in stock and the boss's own condition met.
    this.showEntry(undefined, taleNum > 0 && CondHelp.isReachByTemp(this.currTemp));
  }

  protected override __challengeBtnHandler(): void {
    const { canSwitch, bagRoom, waited } = usualChecks;
    const isReached: EntryCheck = { holds: CondHelp.isReachByTemp, tip: () => ["shura3"] };
    // Holds from the noted second onwards: with 1000 noted, it fails at 999 and passes at 1000. A
    // missing entry counts as 0 and passes.
    const hasRisen: EntryCheck = {
      holds: () => (App.campaign.enterTimeDict.shura ?? 0) <= App.clock.serverSecond,
      tip: () => ["214"],
    };
    // The wait ends REENTRY_SECONDS after the last entry, so an entry at 500 gives 510. A boss
    // without an entry time gives 10, long past.
    const mayReturn = waited(
      ({ tid }) => (App.campaign.getCampVoById(tid).entrytime ?? 0) + REENTRY_SECONDS,
      "turnupboss09",
    );
    // Instead of a tip, a failure here opens the purchase dialog.
    const hasChallenge: EntryCheck = {
      holds: () => (App.campaign.taleInfo.taleNum ?? 0) > 0,
      otherwise: () => this.__buyCountHandler(),
    };
    enterCamp(this.currTemp, {
      checks: [isReached, hasRisen, mayReturn, canSwitch, bagRoom, hasChallenge],
      back: [UIConst.SHURA, ShuraTab.Shura],
    });
  }

  /** Asks the server as soon as a challenge should have come back. */
  private updateRecoveryTime(): void {
    // The count has to be copied before recover runs, since recover may write a new one into the
    // same taleInfo.
    const before = App.campaign.taleInfo.taleNum;
    const next = recover(App.campaign.taleInfo, shuraChallenges, App.clock.serverSecond);
    if (App.campaign.taleInfo.taleNum === before) {
      this.showRecovery(next);
      return;
    }
    // The regained challenge is already in taleInfo, so the page shows it at once, and the request
    // below then fetches the server's own figures.
    this.updateView();
    CommonMsgProxy.getUiData(SHURA_UI_DATA);
  }

  private showRecovery(next: number | undefined): void {
    // With next at 5000 and the clock at 4940, 60 seconds are formatted. If nothing is due to come
    // back, next is undefined and the note is emptied.
    const time = next && DateUtil.formatDateBySec5_3(next - App.clock.serverSecond);
    this.showNote(time ? Language.getString("shura8", time, shuraLimits().regained) : "");
  }

  private __buyCountHandler(): void {
    // Five purchases allowed and two made leave three. A missing buyCount counts as none made.
    const left = shuraLimits().purchases - (App.campaign.taleInfo.buyCount ?? 0);
    CampNumAlert.show(SHURA_TICKET, left, () => App.socket.sendArgs(ShuraRequest.buy));
  }
}
