import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { isopen } from "@/core/switches/switchTests";
import { MS_PER_SECOND } from "@/core/time/units";
import { type Cancel, ticker } from "@/engine";
import { SpecialTipsBar } from "@/mainui/sideTips/SpecialTipsBar";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { BOSS_SWITCH } from "../bossHall/protocol";

/** Asks for a side tip when a field boss revives, and once in each life of the selected ultimate boss. */
export class BossOffers {
  private isFirst = true;
  private cancelRevival: Cancel | undefined;

  listen(): void {
    DispatcherManager.addListener(GEvent.ULTIMATE_SEL, this.__ultimateHandler, this);
    DispatcherManager.addListener(GEvent.MANY_BOSS_COUNT, this.__manyBossHandler, this);
    DispatcherManager.addListener(GEvent.CAMP_INFO_UPDATE, this.__manyBossHandler, this);
    // The campaign has had its initial data already.
    DispatcherManager.addListener(GEvent.SEND_OVER, this.__ultimateHandler, this);
    DispatcherManager.addListener(GEvent.SEND_OVER, this.__manyBossHandler, this);
  }

  private __ultimateHandler(): void {
    const { sel, info } = App.campaign.ultimateVo;
    const boss = sel ? info[sel] : undefined;
    DispatcherManager.removeListener(QVEvent.HEARTBEAT, this.__ultimateHandler, this);
    if (!boss) return;
    if ((boss.atktime ?? 0) > App.clock.serverSecond) {
      this.isFirst = true;
      DispatcherManager.addListener(QVEvent.HEARTBEAT, this.__ultimateHandler, this);
    } else if (this.isFirst) {
      this.isFirst = false;
      SpecialTipsBar.instance.showTips({ tipType: SpecialTipType.ULTIMATE_BOSS });
    }
  }

  private __manyBossHandler(): void {
    this.cancelRevival?.();
    const next = nextRevival();
    if (!next) return;
    this.cancelRevival = ticker.after((next.second - App.clock.serverSecond) * MS_PER_SECOND, () => {
      // The server tells everybody of a fallen boss, newcomers too.
      if (!isopen(BOSS_SWITCH, false)) return;
      SpecialTipsBar.instance.showTips({ tipType: SpecialTipType.TYPE_BOSS_REVIVE, data: next.campId });
    });
  }
}

/** The fallen boss of the player's tier that comes back first; of two at once, the later in the list. */
function nextRevival(): { campId: number; second: number } | undefined {
  const { campaign, clock } = App;
  const tier = campaign.getSelectedIndex("MULTI_BOSS_LABEL") + 1;
  let next: ReturnType<typeof nextRevival>;
  for (const { tid } of campaign.concatFunnyBoss(campaign.getAllManyBossTempDict()[tier] ?? [], tier)) {
    const { h = 0, atktime = 0 } = campaign.getCampVoById(tid);
    const isComing = h <= 0 && atktime > clock.serverSecond;
    if (isComing && (!next || atktime <= next.second)) next = { campId: tid, second: atktime };
  }
  return next;
}
