/*
 * Shows the camps as a boss page, with ticket costs, the team bonus, the day's luck and a box for
 * spending several tickets on a larger reward. Opening it lists the camps and preselects one;
 * updates then redraw the entry button, tickets and box for the selected camp. A tap on the box
 * sends a request, and its new state comes back through the campaign model and an event. Entering
 * runs a series of checks before the player is let onto the map.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import { ChatType } from "@/social/chat/ChatType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { checkBox, linkButton } from "@/widgets/theme";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { CampType } from "../../campaign/camps";
import { CampCall } from "../../campaign/protocol";
import { enterCamp } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { auraLuck } from "../../modes/hud/auraNote";
import { BossPage } from "../../modes/page/BossPage";
import { MONSTER_LUCK, MONSTER_TICKET, MultipleOp, multipleRow, teamBonus, ticketsPerReward } from "../protocol";
import { MONSTER_EVENTS } from "../redPoints";
import { MonsterCamItem } from "./MonsterCamItem";
import { monsterPacksEntry } from "./monsterPacksEntry";

const REFINING_SWITCHES = [297, 324];
const FEWEST_FOR_MULTIPLE = 3;

/** The camps whose monsters come back by themselves, and are paid for by tickets. */
export class MonsterCamView extends BossPage {
  /**
   * Field initializers run right after `super` returns, so they can use `this.parts`, while
   * nothing in the base constructor may rely on these two controls.
   */
  private readonly checkBox = this.parts.extras.addChild(checkBox("campaign131", { name: "checkBox" }));
  private readonly lianYaoBtn = this.parts.extras.addChild(linkButton("monster_camp_refine", { name: "lianYaoBtn" }));

  constructor() {
    super("MonsterCamView", { bosses: MonsterCamItem }, "MONSTER_CAMP");
    const luck = auraLuck(MONSTER_LUCK, () => App.pc.getMonsterLuckyCount());
    this.parts.scene.addChild(auraEntry({ right: 0, bottom: 40 }, { direction: "up", ...luck }));
    this.parts.scene.addChild(monsterPacksEntry());
    this.addSeal();
  }

  protected override initEvent(): void {
    super.initEvent();
    const { addBtn } = this.parts;
    this.onTap(this.checkBox, this.__checkBoxHandler);
    this.onTap(this.lianYaoBtn, () => SwitchHelps.openRefinIng());
    this.onTap(addBtn, () => OutputAlert.showSources(MONSTER_TICKET));
    // `MONSTER_EVENTS` includes the result of the multiple reward request, which is how the box
    // comes to show its new state.
    this.refreshOn([...MONSTER_EVENTS, GEvent.DEVIL_LEAVE_TIME, GEvent.VIP_INFO_UPDATE], this.updateView);
    // Luck has its own listener because `updateView` does not touch the luck plate.
    this.addGevent(GEvent.BOSS_LUCKY_COUNT, this.__updateLuckInfo);
    bindRedPoint(this.lianYaoBtn, () => RedPointUtils.checkRefiningRedPoint(), [
      GEvent.GOODS_UPDATE,
      GEvent.REFINING_UPDATE,
    ]);
  }

  protected override initData(): void {
    // One open switch of the two is enough. This is decided when the page is filled, not again in
    // `updateView`.
    this.lianYaoBtn.visible = REFINING_SWITCHES.some((id) => isopen(id, false));
    this.__updateLuckInfo();
    const camps = App.campaign.getMonsterTemp();
    // Picks the last camp in the list that the player has reached: if the first two of three are
    // reached, index 1 is chosen. With none reached `findLastIndex` gives -1, which becomes 0
    // below.
    const last = camps.findLastIndex((camp) => usualChecks.reached.holds(camp));
    this.listBosses(camps, Math.max(0, last));
  }

  protected override updateView(): void {
    const row = multipleRow();
    const mayMultiply = row !== undefined && PrivilegeHelp.isReachByTemp(row);
    // A set `ismu` counts only along with the privilege. If the row's `p1` is 3, a reward costs 3
    // tickets; once the privilege is lost it costs 1, even while `ismu` is still set.
    const cost = ticketsPerReward(mayMultiply && App.campaign.ismu);
    const tickets = App.goods.getCountByTId(MONSTER_TICKET);
    this.checkBox.set({ visible: mayMultiply, selected: App.campaign.ismu });
    this.showTickets(MONSTER_TICKET, cost);
    // Shows the bonus for one member without guild mates: 5 * (1 + 0) = 5 percent.
    this.showNote(Language.getString("campaign58", teamBonus(1, 0)));
    // Falls back to 0 when no camp is selected or none of its times is known, so the comparison
    // below finds no wait.
    const until = App.campaign.enterTimeDict.ymjt?.[this.currTemp?.mapid ?? 0] ?? 0;
    const isWaiting = until > App.clock.serverSecond;
    this.showEntry(isWaiting ? { key: "palace_boss_opens", until } : undefined, tickets >= cost);
  }

  protected override __challengeBtnHandler(): void {
    const { waited, canSwitch, reached } = usualChecks;
    // Checks the waiting time first, from the same record as the button, then the scene change and
    // the camp's conditions. Tickets are not among the checks passed here.
    enterCamp(this.currTemp, {
      checks: [waited(({ mapid }) => App.campaign.enterTimeDict.ymjt?.[mapid] ?? 0), canSwitch, reached],
      back: [UIConst.MONSTER_CAM],
      // `CampCall.Monster` is also the key under which the feature registers `gotoMonsterCam` for
      // chat links, so the two must stay the same.
      entered: ({ mapid }) => CampaignMsgProxy.enterMapChat(ChatType.CHANNEL_8, { ac: CampCall.Monster, mapid }),
    });
  }

  /** Only the server's answer changes what the box shows. */
  private __checkBoxHandler(): void {
    const { ismu } = App.campaign;
    this.checkBox.selected = ismu;
    // Switching off needs neither tickets nor a confirmation. Switching on takes at least 3
    // tickets: with 2 the player gets a tip and no request is sent, with 3 he is asked first.
    if (ismu) {
      CampaignMsgProxy.reqMonsterMultyResult(MultipleOp.Off, CampType.Monster);
    } else if (App.goods.getCountByTId(MONSTER_TICKET) < FEWEST_FOR_MULTIPLE) {
      showTip("goodstip20", TemplateManager.getGoodsTempsById(MONSTER_TICKET)?.name ?? "");
    } else {
      const confirm = () => CampaignMsgProxy.reqMonsterMultyResult(MultipleOp.On, CampType.Monster);
      Alert.show(Language.getString("campaign130"), { confirm });
    }
  }

  private __updateLuckInfo(): void {
    const count = App.pc.getMonsterLuckyCount();
    this.showPlate("monster_camp_luck", String(count), Language.getString("monster_camp_luck_gives"));
  }
}
