import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { isopen } from "@/core/switches/switchTests";
import { SpecialTipsBar } from "@/mainui/sideTips/SpecialTipsBar";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { BOSS_SWITCH } from "../bossHall/protocol";
import { bossesOfOwnTurn, isStanding } from "../bossHall/redPoints";
import type { CampTemp } from "../campaign/camps";
import type { CampVo } from "../campaign/protocol";

/** Asks for a side tip when a field boss revives, and once in each life of the selected ultimate boss. */
export class BossOffers {
  private isFirst = true;
  /** The field bosses that lay on the ground when last looked at, by camp id. */
  private fallen: readonly number[] = [];

  listen(): void {
    DispatcherManager.addListener(GEvent.ULTIMATE_SEL, this.__ultimateHandler, this);
    DispatcherManager.addListener(GEvent.MANY_BOSS_COUNT, this.__manyBossHandler, this);
    DispatcherManager.addListener(GEvent.CAMP_INFO_UPDATE, this.__manyBossHandler, this);
    // The campaign has had its initial data already.
    DispatcherManager.addListener(GEvent.SEND_OVER, this.__ultimateHandler, this);
    DispatcherManager.addListener(GEvent.SEND_OVER, this.__manyBossHandler, this);
  }

  private __ultimateHandler(): void {
    const boss = followedDemon();
    DispatcherManager.removeListener(QVEvent.HEARTBEAT, this.__ultimateHandler, this);
    if (!boss) return;
    if (!hasRevived(boss)) {
      this.isFirst = true;
      DispatcherManager.addListener(QVEvent.HEARTBEAT, this.__ultimateHandler, this);
    } else if (this.isFirst) {
      this.isFirst = false;
      SpecialTipsBar.instance.showTips({
        tipType: SpecialTipType.ULTIMATE_BOSS,
        isCurrent: () => hasRevived(followedDemon()),
      });
    }
  }

  /** The server tells everybody of a fallen boss and of its revival: newcomers too, and those without a challenge. */
  private __manyBossHandler(): void {
    const bosses = bossesOfOwnTurn();
    const risen = bosses.findLast((boss) => this.fallen.includes(boss.tid) && isStanding(boss));
    this.fallen = bosses.filter(isDown).map(({ tid }) => tid);
    if (!risen || App.campaign.manyBossCount <= 0 || !isopen(BOSS_SWITCH, false)) return;
    SpecialTipsBar.instance.showTips({
      tipType: SpecialTipType.TYPE_BOSS_REVIVE,
      data: risen.tid,
      isCurrent: () => isStanding(risen),
    });
  }
}

function followedDemon(): CampVo | undefined {
  const { sel, info } = App.campaign.ultimateVo;
  return sel ? info[sel] : undefined;
}

const hasRevived = (boss: CampVo | undefined): boolean =>
  boss !== undefined && (boss.atktime ?? 0) <= App.clock.serverSecond;

/** A boss that is not about has no life to tell of. */
function isDown({ tid }: CampTemp): boolean {
  const { h } = App.campaign.getCampVoById(tid);
  return h !== undefined && h <= 0;
}
