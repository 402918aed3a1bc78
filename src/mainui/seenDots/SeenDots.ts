import { App } from "@/core/App";
import { causesOf, type RedDot } from "@/core/redpoint/RedDot";
import { singleton } from "@/core/utils/singleton";
import { type SeenDot, SeenDotsRequest } from "./protocol";

/** What the player has seen behind each button and left for today (`App.seenDots`). The server keeps it for all his devices. */
export class SeenDots {
  dots: Partial<Record<string, SeenDot>> = {};
  /** Until all data has come many a dot is dark, so only what has been on here can have gone out. */
  private readonly lastCauses = new Map<string, readonly string[]>();

  static get instance(): SeenDots {
    return singleton(SeenDots);
  }

  /** Whether the dot is on for anything new: what has gone out and come back is. */
  isNews(button: string, dot: RedDot): boolean {
    const seen = this.dots[button];
    if (!seen) return dot.check();
    const causes = causesOf(dot);
    const gone = this.lastCauses.get(button)?.filter((cause) => !causes.includes(cause)) ?? [];
    this.lastCauses.set(button, causes);
    const left = seen.causes.filter((cause) => !gone.includes(cause));
    if (left.length < seen.causes.length) this.keep(button, { ...seen, causes: left });
    return causes.some((cause) => !left.includes(cause));
  }

  /** The player follows the button's dot. */
  note(button: string, dot: RedDot): void {
    const causes = causesOf(dot);
    this.lastCauses.set(button, causes);
    this.keep(button, { causes, second: App.clock.serverSecond });
  }

  secondsSinceVisit(button: string): number {
    return App.clock.serverSecond - (this.dots[button]?.second ?? Number.NEGATIVE_INFINITY);
  }

  private keep(button: string, seen: SeenDot): void {
    this.dots[button] = seen;
    App.socket.sendArgs(SeenDotsRequest.note, button, seen);
  }
}
