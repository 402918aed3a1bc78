import { GApp } from "@/core/GApp";
import { GConfig } from "@/core/GConfig";
import { BitmapIcon } from "@/core/resources/BitmapIcon";
import { Container } from "@/engine";
import type { MapEffect } from "../../effects/MapEffectAction";
import type { MapEffectRecord } from "../../map/MapData";

interface BuildRecord {
  /** The picture's file name. */
  key: string;
  x?: number;
  y?: number;
}

/** A building on the map, below the figures. */
export class BuildView extends Container implements MapEffect {
  private icon?: BitmapIcon;

  /** The record's name is the picture's. */
  play({ name: key, x, y }: MapEffectRecord): void {
    if (key) this.start({ key, x, y });
  }

  /** Only the first record counts. */
  start(record?: BuildRecord): void {
    if (!record || this.icon) return;
    const icon = this.addChild(new BitmapIcon());
    this.icon = icon;
    this.x = record.x ?? 0;
    this.y = record.y ?? 0;
    icon.loadCompleteCall(() => icon.set({ x: -icon.width / 2, y: -icon.height }));
    icon.source = GConfig.PATH_BUILD + record.key;
    GApp.avatarLayer.addEffect(this, true);
  }

  /** Takes the building off the map; the view may be started again. */
  override dispose(): void {
    this.removeFromParent();
    this.disposeChildren();
    this.icon = undefined;
  }
}
