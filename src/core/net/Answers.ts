import { ticker } from "@/engine/time/ticker";

/** On a usual line the answer comes sooner. */
const LATE_MS = 500;

/** The answer to all that one task of the client asks of the server. */
export interface Answer {
  isHere: boolean;
  isLate?: boolean;
}

/**
 * Tells when the server has answered. Not every request has an answer that bears its name, so a ping follows, whose
 * echo comes behind whatever they have brought about.
 */
export class Answers {
  /** What each ping on its way asks after; nothing for one that only keeps the link alive. */
  private readonly pings: (Answer | undefined)[] = [];
  private next: Answer | undefined;

  /** @param changed Hears of every answer that becomes due, is late or comes, and whether any is late now. */
  constructor(
    private readonly ping: () => void,
    private readonly changed: (areLate: boolean) => void,
  ) {}

  get areLate(): boolean {
    return this.pings.some((answer) => answer?.isLate);
  }

  /** To whatever the present task asks until it ends. */
  expect(): Answer {
    if (!this.next) queueMicrotask(this.ping);
    this.next ??= { isHere: false };
    return this.next;
  }

  isOfThisTask(answer: Answer): boolean {
    return answer === this.next;
  }

  notePing(): void {
    const { next } = this;
    this.next = undefined;
    this.pings.push(next);
    if (!next) return;
    ticker.after(LATE_MS, () => this.noteDelay(next));
    this.changed(this.areLate);
  }

  noteEcho(): void {
    this.settle(1);
  }

  /** The link is gone, and the echoes with it. */
  giveUp(): void {
    this.settle(this.pings.length);
  }

  private noteDelay(answer: Answer): void {
    if (answer.isHere) return;
    answer.isLate = true;
    this.changed(true);
  }

  private settle(count: number): void {
    const answers = this.pings.splice(0, count).filter((answer) => answer !== undefined);
    for (const answer of answers) answer.isHere = true;
    if (answers.length > 0) this.changed(this.areLate);
  }
}
