import { ticker } from "@/engine/time/ticker";
import { DAY_SECONDS, MINUTE_SECONDS } from "./units";

/** The server's word on time. Points in time are milliseconds since 1970. */
export interface ServerTime {
  time: number;
  /** When the server opened. */
  openTime: number;
  /** Minutes that the server's zone is ahead of UTC. */
  utcOffset: number;
  /** When the player's role was created. */
  createTime?: number;
}

/** The server's time and calendar, running on between syncs. Days turn at the server's midnight, not the device's. */
export class ServerClock {
  openTime = 0;
  createTime = 0;
  /** The server second of the first sync. Until then, the time is only the device's. */
  syncedSince: number | undefined;
  private lead = 0;
  private zoneSeconds = 0;

  /** Milliseconds since 1970. */
  get serverTime(): number {
    return Math.floor(ticker.wallTime() + this.lead);
  }

  set serverTime(time: number) {
    this.lead = time - ticker.wallTime();
  }

  get serverSecond(): number {
    return Math.floor(this.serverTime / 1000);
  }

  /** What a countdown to this second of the server shows. */
  secondsUntil(second: number): number {
    return Math.max(0, second - this.serverSecond);
  }

  get todaySecond(): number {
    const now = this.serverSecond;
    return now - this.midnightOf(now);
  }

  /** The server second at which today began. */
  get midnightTime(): number {
    return this.midnightOf(this.serverSecond);
  }

  /** A date whose local getters (`getHours`, `getDay` …) read what a wall clock beside the server shows. */
  get date(): Date {
    const wall = new Date(this.serverTime + this.zoneSeconds * 1000);
    return new Date(wall.toISOString().replace("Z", ""));
  }

  sync({ time, openTime, utcOffset, createTime = this.createTime }: ServerTime): void {
    this.serverTime = time;
    this.openTime = openTime;
    this.createTime = createTime;
    this.zoneSeconds = utcOffset * MINUTE_SECONDS;
    this.syncedSince ??= this.serverSecond;
  }

  /** How many whole periods of this many seconds had passed since 1970 on the server's calendar. */
  periodOf(second: number, length: number): number {
    return Math.floor((second + this.zoneSeconds) / length);
  }

  midnightOf(second: number): number {
    return this.periodOf(second, DAY_SECONDS) * DAY_SECONDS - this.zoneSeconds;
  }
}

/** `App.clock`. Rules that the server shares import it from here, or go through `DateUtil`. */
export const serverClock = new ServerClock();
