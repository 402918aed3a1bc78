import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { type SpeedChange, TrundlePlugin } from "@/core/ui/plugins/TrundlePlugin";
import type { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import { type DrawnPrize, parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import type { Cancel, PointerTouch } from "@/engine";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import type { ActivityView } from "../tiers/views/ActivityView";
import { MoonSpin } from "./MoonSpin";

const USUAL_LAPS = 2;
const BRAKING = 10;
/** How long a pointer takes to a prize whose run a tap has cut short. */
const SHORTCUT_MS = 60;
/** The burst over the prize is seen before the reward box covers it. */
const BURST_MS = 500;

type PrizePage = ActivityView<{ cells: readonly LuckyDrawItem[] }>;

interface PrizeBoard {
  /** The activity's type, by which its draws go. */
  type: number;
  /** How often the light goes all the way round before it looks for the prize. */
  laps?: number;
  /** Where a prize lies that has just been won. */
  cellOf(prize: DrawnPrize): number;
  /** The moon reveals the prize, in place of the light. */
  isMoonlit?: boolean;
  /** Whether the player wants the prize without either. */
  skips?(): boolean;
  /** Runs as the light stops on what has been won. */
  won?(prizes: readonly DrawnPrize[]): void;
  /** Turns a pointer with the light, which gets to that cell after so many milliseconds. */
  point?(index: number, ms: number): void;
}

/**
 * The draws of an activity's page, one at a time: a light runs over the prizes and stops on the won one, or the moon
 * reveals it. Of several that were won together, it is the first. The page is drawn again as a draw begins and ends.
 */
export class PrizeRun {
  private readonly marquee = new TrundlePlugin();
  private readonly session: DrawSession;
  private readonly cells: readonly LuckyDrawItem[];
  private result: DrawResult | undefined;
  private moon: MoonSpin | undefined;
  private cancelBurst: Cancel | undefined;
  /** The cell of the won prize; negative when it lies in none. */
  private target = -1;

  constructor(
    private readonly page: PrizePage,
    private readonly board: PrizeBoard,
  ) {
    this.cells = page.parts.cells;
    this.session = new DrawSession(page, board.type, () => page.redraw());
    page.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.showNext, this);
    page.own(() => {
      this.marquee.dispose();
      this.moon?.dispose();
      this.cancelBurst?.();
      this.reward();
    });
    this.marquee.maxIndex = this.cells.length;
    this.marquee.on("change", () => this.light(this.marquee.currIndex));
    this.marquee.on("leave", (ms) => board.point?.((this.marquee.currIndex + 1) % this.cells.length, ms));
    this.marquee.on("complete", this.finish, this);
    page.addEnginEvent(page, "tap", this.hurry, this, true);
    page.addEnginEvent(page, "tap", this.finish, this);
    this.showNext();
  }

  /** From the request until the light has stopped. */
  get busy(): boolean {
    return this.session.busy || this.result !== undefined;
  }

  draw(send: () => void): void {
    if (!this.busy && this.session.begin()) send();
  }

  /** Also shows a prize whose run was cut off by a reload. */
  private showNext(): void {
    if (this.result) return;
    this.result = App.lottery.takeResult(this.board.type);
    if (!this.result) return;
    this.session.answered();
    this.target = this.board.cellOf(parsePrize(this.result.i[0] ?? ""));
    if (this.target < 0 || this.board.skips?.()) this.finish();
    else if (this.board.isMoonlit) this.moon = new MoonSpin(() => this.finish());
    else this.run();
  }

  private run(): void {
    const { marquee, target } = this;
    const { laps = USUAL_LAPS } = this.board;
    const steps = ((target - marquee.currIndex + marquee.maxIndex) % marquee.maxIndex) + laps * marquee.maxIndex;
    const speed: SpeedChange[] = [
      [0, 8],
      [3, 4],
      [steps - BRAKING, 8],
      [steps - BRAKING / 2, 14],
    ];
    marquee.speed = speed.sort(([a], [b]) => a - b);
    marquee.run(target, laps);
  }

  private light(lit: number): void {
    for (const [index, cell] of this.cells.entries()) cell.lit = index === lit;
  }

  /** Whoever taps any goods while the light runs wants to see where it stops, and no tip over what he has won. */
  private hurry(touch: PointerTouch): void {
    if (!this.result || !(touch.target instanceof GoodsItemView)) return;
    touch.stopPropagation();
    this.finish();
  }

  /** The light has arrived, or a tap has cut its run or the burst short. */
  private finish(): void {
    if (!this.result) return;
    if (this.cancelBurst) {
      this.reveal();
      return;
    }
    this.marquee.stop();
    if (this.target >= 0) {
      this.light(this.target);
      this.board.point?.(this.target, SHORTCUT_MS);
    }
    const prizes = this.result.i.map(parsePrize);
    const cells = new Set(prizes.map((prize) => this.board.cellOf(prize)));
    for (const cell of cells) this.cells[cell]?.playWin();
    this.board.won?.(prizes);
    if (this.target < 0 || this.board.skips?.()) this.reveal();
    else this.cancelBurst = ClockManager.setTimeout(this.reveal, this, BURST_MS);
  }

  private reveal(): void {
    this.cancelBurst?.();
    this.cancelBurst = undefined;
    this.reward();
    this.session.end();
    this.page.redraw();
  }

  private reward(): void {
    const { result } = this;
    if (!result) return;
    this.result = undefined;
    boxPrizes(result);
  }
}
