import type { PayloadOf } from "./messages";
import { Outbox } from "./Outbox";
import type { WireData } from "./Transport";
import type { LinkPush } from "./wire";

/** What the client has said and heard in a session, so that a new link can go on where the last one broke. */
export class Dialogue {
  private session?: string;
  private heard = 0;
  private readonly requests = new Outbox<WireData>();

  get pushesHeard(): number {
    return this.heard;
  }

  /** By which the server knows it again. */
  get mark(): [] | [session: string, pushesHeard: number] {
    return this.session === undefined ? [] : [this.session, this.heard];
  }

  /** The requests whose answers may be lost, should the session be. */
  get unanswered(): readonly WireData[] {
    return this.requests.kept;
  }

  begin(session?: string): void {
    this.session = session;
    this.heard = 0;
    this.requests.restart();
  }

  notePush(): void {
    this.heard++;
  }

  noteRequest(frame: WireData): void {
    this.requests.add(frame);
  }

  /** So many requests have had all their answers. */
  settle(count: number): void {
    this.requests.settle(count);
  }

  /**
   * Gives the requests that the server has missed, each once: whoever gets no answer taps again, and is not to buy a
   * thing five times. The last of equal ones counts, so that whoever has entered, left and entered a map ends up there.
   */
  takeUp({ heard, answered }: PayloadOf<typeof LinkPush.resumed>): WireData[] {
    const unanswered = this.requests.after(answered) ?? [];
    const known = unanswered.slice(0, heard - answered);
    const latestFirst = new Set(unanswered.slice(known.length).reverse());
    const missed = [...latestFirst].reverse().filter((frame) => !known.includes(frame));
    this.requests.restart(answered);
    for (const frame of [...known, ...missed]) this.requests.add(frame);
    return missed;
  }
}
