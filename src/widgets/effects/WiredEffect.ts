import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { Container } from "@/engine";
import { avatarLayerSlot } from "../bones/avatarLayerSlot";
import { EffectData } from "./EffectData";
import { MeanEffect } from "./MeanEffect";

/** A figure on the map; `footy` is the y of its feet. */
export interface WireEnd {
  readonly x: number;
  readonly footy: number;
}

/** How far above the feet the line leaves and arrives. */
const SOURCE_HEIGHT = 40;
const TARGET_HEIGHT = 60;

/** An animated line that stays stretched between two figures. */
export class WiredEffect {
  private wire: { line: MeanEffect; source: WireEnd; target: WireEnd } | undefined;

  /** @param host Where the line is drawn, if not on the map. */
  constructor(private readonly host?: Container) {}

  /** The line keeps the art of the first call. */
  start(source: WireEnd, target: WireEnd, key = EffectData.UI_LINE): void {
    this.wire = { line: this.wire?.line ?? this.createLine(key), source, target };
    this.show();
  }

  show(): void {
    if (!this.wire) return;
    this.wire.line.visible = true;
    this.stretch();
    App.enterFrame.registeEnterFrame(this.stretch, this);
  }

  hide(): void {
    if (this.wire) this.wire.line.visible = false;
    App.enterFrame.unRegisteEnterFrame(this.stretch, this);
  }

  dispose(): void {
    this.hide();
    this.wire?.line.dispose();
    this.wire = undefined;
  }

  private createLine(key: string): MeanEffect {
    const line = new MeanEffect().set({ verticalAlign: "middle" });
    line.own(() => this.dispose());
    line.start(key);
    if (this.host) this.host.addChild(line);
    else avatarLayerSlot.get()?.addEffect(line);
    return line;
  }

  private stretch(): void {
    if (!this.wire) return;
    const { line, source, target } = this.wire;
    const y = source.footy - SOURCE_HEIGHT * StaticData.AVATAR_SCALE;
    const across = target.x - source.x;
    const down = target.footy - TARGET_HEIGHT * StaticData.AVATAR_SCALE - y;
    const degrees = (Math.atan2(down, across) * 180) / Math.PI;
    line.set({ x: source.x, y, rotation: (degrees + 360) % 360 });
    line.setBmpWidth(Math.hypot(across, down));
  }
}
