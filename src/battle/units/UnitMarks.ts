import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { GObj } from "@/core/pools/GObj";
import { BonesView } from "@/widgets/bones/BonesView";
import { DamageBuffTxt } from "../damage/DamageBuffTxt";
import { DizzyBuffEffect } from "../visuals/DizzyBuffEffect";
import { FightEffects } from "../visuals/FightEffects";
import { FilterHelp } from "../visuals/FilterHelp";
import type { UnitFigure } from "./UnitMover";
import { showsEffects } from "./unitEffects";

const FLASH_TINT = 0xff8f80;
const NO_TINT = 0xffffff;
const FLASH_TIME = 110;
/** A buff's filter hides the figure's own colours, so it shows only for a moment of each period. */
const PULSE = { period: 1000, time: 150 };

/** What a fight leaves on a figure for a while: the flash of a hit, the looks of a buff, the stars of a stun. */
export class UnitMarks {
  private _filterType = 0;
  // When each ends on the frame clock, or 0
  private _filterTime = 0;
  private flashTime = 0;
  private pulsesSince = 0;
  private isLit = false;
  private stars: DizzyBuffEffect | undefined;
  private aura: DizzyBuffEffect | undefined;
  private auraKey: string | undefined;

  constructor(private readonly figure: UnitFigure) {}

  private get headHeight(): number {
    const { figure } = this;
    return figure instanceof BonesView ? StaticData.DAMAGE_BOSS_DISTANCE : figure.heady;
  }

  /** A tint and not a filter, since it happens all the time and a filter breaks the batch. */
  flash(): void {
    if (!showsEffects()) return;
    this.figure.tint = FLASH_TINT;
    this.flashTime = GApp.timer + FLASH_TIME;
  }

  /** Filter 0 is none. */
  showFilter(filter: number, time: number): void {
    this._filterTime = filter ? GApp.timer + time : 0;
    if (filter === this._filterType) return;
    this._filterType = filter;
    this.pulsesSince = GApp.timer;
    this.light(false);
  }

  showDizzy(): void {
    if (this.stars || !showsEffects()) return;
    this.stars = DizzyBuffEffect.createEffect(FightEffects.DIZZY, this.figure, 0, -this.headHeight);
  }

  hideDizzy(): void {
    this.stars?.dispose();
    this.stars = undefined;
  }

  /** Its art is drawn round the middle of a body. */
  showAura(effect: string | undefined): void {
    if (effect === this.auraKey) return;
    this.auraKey = effect;
    this.aura?.dispose();
    const { figure } = this;
    this.aura = showsEffects() ? DizzyBuffEffect.createEffect(effect, figure, 0, figure.by - figure.y) : undefined;
  }

  /** Like the numbers, it shows at any display quality: else nothing would tell why a unit stands still or is unhurt. */
  showWord(word: string): void {
    const { figure, headHeight } = this;
    GObj.create(DamageBuffTxt).start(word, figure.x, figure.y - headHeight);
  }

  update(): void {
    if (this._filterTime && GApp.timer >= this._filterTime) this.showFilter(0, 0);
    if (this._filterType) this.light((GApp.timer - this.pulsesSince) % PULSE.period < PULSE.time && showsEffects());
    if (this.flashTime && GApp.timer >= this.flashTime) this.endFlash();
  }

  clear(): void {
    this.hideDizzy();
    this.showAura(undefined);
    if (this.figure.disposed) return;
    this.showFilter(0, 0);
    this.endFlash();
  }

  private light(isLit: boolean): void {
    if (isLit === this.isLit) return;
    this.isLit = isLit;
    this.figure.filters = isLit ? [FilterHelp.getBuffFilter(this._filterType)] : null;
  }

  private endFlash(): void {
    this.figure.tint = NO_TINT;
    this.flashTime = 0;
  }
}
