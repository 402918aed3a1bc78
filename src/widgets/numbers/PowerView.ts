import { App } from "@/core/App";
import { GObj } from "@/core/pools/GObj";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { NumberView } from "./NumberView";
import { type fightSkin, POWER_BACKGROUNDS } from "./PowerView.skin";

export interface PowerLook {
  skin: typeof fightSkin;
  /** Where the number stands, and how its glyphs are set. */
  x: number;
  y: number;
  scale?: number;
  spacing?: number;
  /** How far left of a centred number the background begins. */
  lead: number;
}

/** As much of the band as lies before its word. */
const BEHIND_NUMBER = 13;

export const PowerAlign = { Left: 0, Centre: 1 } as const;

/** A combat power in picture numbers on a band. Its subclasses differ in their look and in how they spell the value. */
export abstract class PowerView extends BaseUI<PartsOf<typeof fightSkin>> {
  protected readonly capView = this.addChild(GObj.create(NumberView));
  private readonly centringWidth = this.width;
  private cap = 0;
  private spelt = "0";
  private align: number = PowerAlign.Left;

  constructor(
    private readonly look: PowerLook,
    readonly numType: number,
  ) {
    super(look.skin.name, look.skin);
    const { x, y, scale = 1 } = look;
    this.set({ touchEnabled: false, touchChildren: false, elastic: false });
    this.capView.set({ x, y, scaleX: scale, scaleY: scale });
  }

  /** The last value given. */
  get fightCap(): number {
    return this.cap;
  }

  /** Where the number ends, from the view's left edge. */
  get numberEnd(): number {
    return this.capView.x + this.capView.width * this.capView.scaleX;
  }

  abstract update(value: number): void;

  /** Despite its name: true shows the background. */
  hideBg(visible: boolean): void {
    this.parts.bgImg.visible = visible;
  }

  fightBg(kind = 1): void {
    this.parts.bgImg.set({ width: Number.NaN, ...POWER_BACKGROUNDS[kind] });
  }

  /** Takes effect with the next value. */
  setAlign(align: number): void {
    this.align = align;
  }

  alignCap(align: number): void {
    this.align = align;
    this.draw();
  }

  protected get isCentred(): boolean {
    return this.align === PowerAlign.Centre;
  }

  protected override initData(): void {
    this.draw();
  }

  protected show(value: number, spelt: string): void {
    this.cap = value;
    this.spelt = spelt;
    this.draw();
  }

  private draw(): void {
    const { capView, look } = this;
    if (this.disposed) return;
    const { bgImg } = this.parts;
    App.bitmapNum.getView(this.numType, this.spelt, look.spacing, capView);
    const width = capView.width * capView.scaleX;
    if (this.isCentred) {
      capView.x = (this.centringWidth - width) / 2;
      bgImg.x = capView.x - look.lead;
    }
    if (bgImg.scale9Grid) bgImg.width = capView.x + width + BEHIND_NUMBER - bgImg.x;
  }
}
