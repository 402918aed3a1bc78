import { WarningTipsPop } from "@/battle/hud/WarningTipsPop";
import { App } from "@/core/App";
import { GEventHandler } from "@/core/events/GEventHandler";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";

/** Between the demon's life and the panels at the sides. */
const BELOW_BAR = 82;

/** Warns of the demon's skill until it strikes. */
export class SkillCountdown {
  private readonly events = new GEventHandler();
  private tip: WarningTipsPop | undefined;
  private castsAt = 0;

  constructor() {
    this.events.addGevent(QVEvent.HEARTBEAT, this.update, this);
  }

  /** @param second The server second of the cast. */
  show(second: number): void {
    this.castsAt = second;
    this.update();
  }

  dispose(): void {
    this.events.dispose();
    this.tip?.dispose();
  }

  private update(): void {
    const left = Math.ceil(this.castsAt - App.clock.serverSecond);
    if (left <= 0) {
      this.tip?.dispose();
      this.tip = undefined;
      return;
    }
    if (!this.tip) {
      this.tip = new WarningTipsPop().set({ verticalCenter: undefined, top: BELOW_BAR });
      this.tip.play();
    }
    this.tip.textFlow = Language.getString("fkd_warning", left);
  }
}
