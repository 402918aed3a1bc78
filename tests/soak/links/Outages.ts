/*
 * Waits out an outage that the caller has brought about, restores the link and compares the
 * client's goods with the server's. Each outage is filed under the moment the caller names; that
 * list gives the count, the turn for a restart and the final report.
 */
import { expect, type Game } from "@tests/driver";
import { type JourneySandbox, SEED } from "@tests/driver/JourneySandbox";
import { Random } from "@/engine/time/random";
import { expectSameGoods } from "../sameAsServer";
import { report, size } from "../soak";

const LONGEST_OUTAGE_MS = size({ ci: 2000, soak: 20_000 });
const RESTART_EVERY = 10;

/** Sees a player through one outage after another, and checks what must hold after each. */
export class Outages {
  /**
   * Seeded, and shared with the journey that plans the cuts, so an added draw shifts all later
   * ones.
   */
  readonly chance = new Random(SEED);
  private readonly moments: string[] = [];
  private restarts = 0;

  constructor(
    private readonly game: Game,
    private readonly sandbox: JourneySandbox,
  ) {}

  get count(): number {
    return this.moments.length;
  }

  /** To be called once the link is down. */
  async sitOut(moment: string): Promise<void> {
    const { game, chance } = this;
    // The new length, so turns count from 1.
    const turn = this.moments.push(moment);
    const which = `outage ${turn}, ${moment}`;
    await game.idle(chance.int(100, LONGEST_OUTAGE_MS));
    expect(await game.sees("linkNotice"), which).toBe(true);
    // Restarts at turns 2, 12, 22, so two outages are enough to see one.
    if (turn % RESTART_EVERY === 2) {
      await this.sandbox.restart();
      this.restarts++;
    }
    await game.restoreLink();

    expect([await game.sees("linkNotice"), await game.sees("Loading")], which).toEqual([false, false]);
    await expectSameGoods(game);
  }

  report(story: string): void {
    report(
      ...[...new Set(this.moments)].sort().map((moment) => ({
        name: `${story}: cuts ${moment}`,
        value: this.moments.filter((other) => other === moment).length,
        unit: "",
      })),
      { name: `${story}: restarts of the sandbox`, value: this.restarts, unit: "" },
    );
  }
}
