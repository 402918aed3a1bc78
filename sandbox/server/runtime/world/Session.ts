import { randomUUID } from "node:crypto";
import { Outbox } from "@/core/net/Outbox";
import { LinkPush, SILENT_LINK } from "@/core/net/wire";

/** The server's end of a player's connection. */
export interface Link {
  send(frame: string): void;
  close(code: number): void;
}

/** Far more than a client misses in a broken link's minute. One that never pings is not remembered beyond it. */
const MOST_KEPT_PUSHES = 10_000;

/** One login of one account. It outlasts a broken link for a while, and the next one goes on where that broke. */
export class Session {
  readonly key = randomUUID();
  readonly memory = new Map<symbol, object>();
  /** The requests granted lately, as their texts, and when. The fight goes on sending its own between two taps. */
  readonly granted = new Map<string, number>();
  /** When the link broke, until there is another. */
  lostAt?: number;
  private readonly pushes = new Outbox<string>();
  private answered = 0;
  /** For each request after those, how many pushes there had been when it was done. */
  private readonly marks: number[] = [];

  constructor(
    readonly accountId: number,
    private current: Link,
  ) {}

  get link(): Link {
    return this.current;
  }

  send(frame: string): void {
    if (this.pushes.size === MOST_KEPT_PUSHES) this.pushes.restart(this.pushes.count);
    this.pushes.add(frame);
    this.link.send(frame);
  }

  noteRequest(): void {
    this.marks.push(this.pushes.count);
  }

  /** Gives how many requests have had all their answers, now that the client has heard so many pushes. */
  settle(pushesHeard: number): number {
    this.pushes.settle(pushesHeard);
    const open = this.marks.findIndex((mark) => mark > pushesHeard);
    this.answered += this.marks.splice(0, open < 0 ? this.marks.length : open).length;
    return this.answered;
  }

  /** Goes on over another link. Gives false when the client has missed more than is known here. */
  resume(link: Link, pushesHeard: number): boolean {
    const missed = this.pushes.after(pushesHeard);
    if (!missed) return false;
    const former = this.link;
    this.current = link;
    this.lostAt = undefined;
    former.close(SILENT_LINK);
    const answered = this.settle(pushesHeard);
    link.send(JSON.stringify([LinkPush.resumed, { heard: answered + this.marks.length, answered }]));
    for (const frame of missed) link.send(frame);
    return true;
  }
}
