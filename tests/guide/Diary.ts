import type { Sight } from "./newcomer.scope";

interface Entry {
  chapter: number;
  /** The minute in which it was reached, and the minutes that it took. */
  reached: number;
  minutes: number;
  level: number;
  power: number;
  /** Of the last fight against its boss: how long it took, and the least of the player's life, in per cent. */
  bossSeconds: number;
  lifeLeft: number;
  bossFights: number;
}

const minutesOf = (ms: number) => Math.round(ms / 6000) / 10;

/** The course of a game, chapter by chapter, to the precision of the player's glances. */
export class Diary {
  readonly chapters: Entry[] = [];
  private chapterBegan = 0;
  private fightBegan: number | undefined;

  note({ chapter, level, power, lifeInFight }: Sight, ms: number): void {
    const entry = this.chapters.at(-1);
    if (entry) entry.minutes = minutesOf(ms - this.chapterBegan);
    if (chapter !== entry?.chapter) {
      const unfought = { bossSeconds: 0, lifeLeft: 100, bossFights: 0 };
      this.chapters.push({ chapter, reached: minutesOf(ms), minutes: 0, level, power, ...unfought });
      this.chapterBegan = ms;
      this.fightBegan = undefined;
      return;
    }
    if (lifeInFight === undefined) {
      this.fightBegan = undefined;
      return;
    }
    if (this.fightBegan === undefined) Object.assign(entry, { lifeLeft: 100, bossFights: entry.bossFights + 1 });
    this.fightBegan ??= ms;
    entry.bossSeconds = Math.round((ms - this.fightBegan) / 1000);
    entry.lifeLeft = Math.min(entry.lifeLeft, lifeInFight);
  }
}
