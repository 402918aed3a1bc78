import type { Game } from "@tests/driver";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";

/** The server catches up, and a frame is drawn, this often. */
const SLICE_MS = 30_000;
const BOSS_SLICE_MS = 2000;
const BOSS_LIMIT_MS = 120_000;
const LOOK_MS = 1000;
const MAX_POPUPS = 30;
const BESIDE_POPUPS = { x: 6, y: 480 };

export type Visit = readonly [frame: ScreenId, ...tabs: string[]];

/** A player who lets the game run, and now and then looks in. */
export class Idler {
  constructor(private readonly game: Game) {}

  async hangUp(ms: number): Promise<void> {
    for (let left = ms; left > 0; left -= SLICE_MS) await this.play(Math.min(left, SLICE_MS));
  }

  async visit([frame, ...tabs]: Visit): Promise<void> {
    await this.dismissPopups();
    await this.game.openFrame(frame);
    await this.play(LOOK_MS);
    for (const tab of tabs) {
      await this.dismissPopups();
      await this.game.tap(tab);
      await this.play(LOOK_MS);
    }
    await this.game.closeFrame(frame);
    await this.play(LOOK_MS);
  }

  smelt(): Promise<void> {
    return this.visit([UIConst.BAG, "smeltingBtn", "smeltBtn"]);
  }

  /** Fights the chapter's boss to whatever end, and lets the result close by itself. */
  async fightBoss(): Promise<void> {
    await this.game.gm("bosstask");
    await this.play(LOOK_MS);
    await this.dismissPopups();
    await this.game.tap("TaskBar > goBtn");
    for (let fought = 0; fought < BOSS_LIMIT_MS; fought += BOSS_SLICE_MS) {
      await this.play(BOSS_SLICE_MS);
      if (await this.game.peek(({ glance }) => glance().isOnTheRoad)) return this.dismissPopups();
    }
    throw new Error(`The boss fight never ended: ${(await this.game.texts()).join(" | ")}`);
  }

  /** Leaves the main screen as it usually is: without pop-ups, and without the button of a full bag. */
  async tidyUp(): Promise<void> {
    await this.dismissPopups();
    if (!(await this.game.sees("oneKeySmltingBtn"))) return;
    await this.game.tap("oneKeySmltingBtn");
    await this.play(LOOK_MS);
    await this.dismissPopups();
  }

  private async dismissPopups(): Promise<void> {
    for (let taps = 0; ; taps++) {
      const popup = await this.game.peek(({ glance }) => glance().popup);
      if (!popup) return;
      if (taps === MAX_POPUPS) throw new Error(`${popup} does not close`);
      await this.game.tap(BESIDE_POPUPS);
      await this.play(LOOK_MS);
    }
  }

  private async play(ms: number): Promise<void> {
    await this.game.evaluate(({ hours }, ms) => hours.play(ms), ms);
    await this.game.advanceServer(ms);
  }
}
