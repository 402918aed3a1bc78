/*
 * Lists the camps, shows the chosen one with its ticket cost, rare monster's time, hunt progress
 * and the player's luck, and leads into the fight. Choosing a camp asks the server for that camp's
 * time; the events of the model then redraw the page through updateView. Luck has its own event
 * and plate and is drawn apart from that. Further buttons open the rewards, the news of the rare
 * monster and the guild's bids.
 */
import { MapMsgProxy } from "@/battle/maps/MapMsgProxy";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import { bidsDot } from "@/guild/bids/redPoints";
import { DepotTab } from "@/guild/depot/protocol";
import { isMember } from "@/guild/model/isMember";
import type { CampTemp } from "@/pve/campaign/camps";
import { ChatType } from "@/social/chat/ChatType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { linkButton } from "@/widgets/theme";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { CampCall } from "../../campaign/protocol";
import { type EntryCheck, enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { auraLuck } from "../../modes/hud/auraNote";
import { BossPage } from "../../modes/page/BossPage";
import { MONSTER_LUCK, MONSTER_TICKET, MonsterTab } from "../../monsterCamp/protocol";
import { monsterPacksEntry } from "../../monsterCamp/views/monsterPacksEntry";
import { UnrealEffect } from "../effects";
import { COST_COUNT, FEEDBACK_SWITCH, RARE_SWITCH } from "../protocol";
import { FEEDBACK_EVENTS, UNREAL_EVENTS, unrealChecks } from "../redPoints";
import { UnrealMonsterCampItem } from "./UnrealMonsterCampItem";

/** How high above its feet a monster's middle is. */
const HEART = 100;

/** The camps of the guilds, which fight there over the monsters and over what those bring to their bids. */
export class UnrealMonsterCampView extends BossPage {
  /**
   * Field initialisers run once super() has returned, so the parts built by the base class are
   * there to add to.
   */
  private readonly flgBtn = this.parts.extras.addChild(linkButton("unreal_feedback", { name: "flgBtn" }));
  private readonly rareBtn = this.parts.extras.addChild(linkButton("boss_rare", { name: "rareBtn" }));
  private readonly bidBtn = this.parts.extras.addChild(linkButton("family_bids", { name: "bidBtn" }));

  constructor() {
    super("UnrealMonsterCampView", { bosses: UnrealMonsterCampItem }, "UNREAL_MONSTER");
    // Index 0 puts the light behind the figure, and the negative y lifts it from the feet to the
    // middle.
    this.parts.modelGroup.addChildAt(new LoopingEffect().set({ y: -HEART, key: UnrealEffect.UNREAL_CAMP_EFF1 }), 0);
    // The count is passed as a function, so it can be read again later rather than fixed when the
    // page is built.
    const luck = auraLuck(MONSTER_LUCK, () => App.pc.getMonsterLuckyCount());
    this.parts.scene.addChild(auraEntry({ right: 0, bottom: 40 }, { direction: "up", ...luck }));
    this.parts.scene.addChild(monsterPacksEntry());
    this.flgBtn.visible = isopen(FEEDBACK_SWITCH, false);
    this.rareBtn.visible = isopen(RARE_SWITCH, false);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.flgBtn, () => SwitchHelps.openUnrealMonsterReward());
    // The camp is read at the tap, so the popup tells of the one selected then.
    this.onTap(this.rareBtn, () => void App.ui.showPopup("UnrealMonsterBossOpenPop", this.currTemp?.mapid ?? 0));
    this.onTap(this.bidBtn, () => SwitchHelps.openFamilyDepot(DepotTab.Bids));
    this.onTap(this.parts.addBtn, () => OutputAlert.showSources(MONSTER_TICKET));
    // The colour is worked out each time the label is formatted, so it follows the selected camp
    // and the player's present reach.
    this.parts.leavesTxt.format = (seconds) => this.visitTime(seconds);
    this.refreshOn(
      [
        ...UNREAL_EVENTS,
        GEvent.DEVIL_LEAVE_TIME,
        GEvent.UNREAL_MONSTER_OPEN,
        GEvent.UNREAL_MONSTER_CLOSE,
        GEvent.UNREAL_CAMP_TIME_CHANGE,
        GEvent.MONSTER_KILL,
      ],
      this.updateView,
    );
    // Kept out of the list above, as updateView doesn't draw the luck plate.
    this.addGevent(GEvent.BOSS_LUCKY_COUNT, this.__updateLuckInfo);
    bindRedPoint(this.flgBtn, unrealChecks.checkUnrealMonsterRewardRed, FEEDBACK_EVENTS);
    bindRedPoint(this.bidBtn, bidsDot.check, bidsDot.events);
  }

  protected override initData(): void {
    const camps = App.campaign.getUnrealMonsterCamps();
    this.__updateLuckInfo();
    // Starts at the last camp within reach: with the first two of four reached, index 1. When none
    // is, -1 is raised to 0.
    this.listBosses(camps, Math.max(0, camps.findLastIndex(usualChecks.reached.holds)));
  }

  protected override showBoss(camp: CampTemp | undefined): void {
    super.showBoss(camp);
    // Times are held by map, so each chosen camp needs its own request. An empty list has no camp
    // to ask for.
    if (camp) MapMsgProxy.requestUnrealMonsterTime(camp.mapid);
  }

  protected override updateView(): void {
    // Without a selected camp the lookups below use map 0.
    const { mapid = 0 } = this.currTemp ?? {};
    const tickets = App.goods.getCountByTId(MONSTER_TICKET);
    this.showTickets(MONSTER_TICKET, COST_COUNT);
    this.parts.leavesTxt.textKey = App.campaign.chekcUnrealMonsterOpen(mapid)
      ? "unreal_rare_leaves"
      : "unreal_rare_comes";
    // With the switch off no time is handed over, whatever the model holds.
    this.showLeaving(isopen(RARE_SWITCH, false) ? App.campaign.getUnrealMonsterTime(mapid) : undefined);
    // The dot needs a guild and the full cost. Reach is not part of it, unlike in the red point
    // check of the tab.
    this.showEntry(undefined, App.family.isJoin && tickets >= COST_COUNT);
    this.updateKill();
  }

  protected override __challengeBtnHandler(): void {
    const { waited, canSwitch, reached } = usualChecks;
    // With 1 ticket this fails and with 2 it holds, the same threshold as for the dot on the
    // entry.
    const canPay: EntryCheck = {
      holds: () => App.goods.getCountByTId(MONSTER_TICKET) >= COST_COUNT,
      ask: () => ["campaign129"],
    };
    // The wait uses the same hyjt entry as the camp's row in the list, so the two agree on when
    // the player may return.
    enterCamp(this.currTemp, {
      checks: [
        { holds: isMember },
        waited(({ mapid }) => App.campaign.enterTimeDict.hyjt?.[mapid] ?? 0),
        canPay,
        canSwitch,
        reached,
      ],
      back: [UIConst.MONSTER_CAM, MonsterTab.Unreal],
      // Entering the map's chat hangs on the entry itself, with the map id of the camp that was
      // entered.
      entered: ({ mapid }) => CampaignMsgProxy.enterMapChat(ChatType.CHANNEL_8, { ac: CampCall.Monster, mapid }),
    });
  }

  /** The time of a rare monster's visit is green where the player may go to meet it. */
  private visitTime(seconds: number): string {
    // With no camp selected nothing can be entered, so the time takes the other colour.
    const mayEnter = this.currTemp !== undefined && usualChecks.reached.holds(this.currTemp);
    return StringUtil.addColor(DateUtil.formatDateBySec5_3(seconds), mayEnter ? Color.C : Color.D);
  }

  /** How near the guild is to a certain treasure. */
  private updateKill(): void {
    const { t, c } = App.campaign.unrealMonsterKillInfo;
    const { lifeBar } = this.parts;
    // A target of 0 hides the bar. With t = 50 and c = 20 it stands at two fifths.
    lifeBar.set({ visible: t > 0, maximum: t, value: c });
    // The function holds the c and t of this call, so it has to be replaced on each update or the
    // label would keep the old counts.
    lifeBar.labelFunction = () => Language.getString("unreal_hunt", c, t);
  }

  private __updateLuckInfo(): void {
    const { pc } = App;
    // The remaining count goes into the note, while the plate's main figure is the lucky count
    // that auraLuck also reads.
    const own = Language.getString("unreal_luck", pc.getRemainEuropeCount());
    this.showPlate("monster_camp_luck", String(pc.getMonsterLuckyCount()), own);
  }
}
