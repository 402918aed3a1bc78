import type { KillNews } from "./protocol";

/** The foes who have felled the player and have not fallen to him since; the latest last. */
export class RevengeList {
  readonly revengeIds: number[] = [];

  get latest(): number | undefined {
    return this.revengeIds.at(-1);
  }

  hear({ by, fallen }: KillNews, player: number): void {
    if (by.id === player) this.settle(fallen.id);
    if (fallen.id !== player) return;
    this.settle(by.id);
    this.revengeIds.push(by.id);
  }

  private settle(id: number): void {
    const place = this.revengeIds.indexOf(id);
    if (place >= 0) this.revengeIds.splice(place, 1);
  }
}
