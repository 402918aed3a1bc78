import { GApp } from "@/core/GApp";
import { FACING_DOWN } from "@/widgets/effects/effectFormat";
import { SheetEffect } from "@/widgets/effects/SheetEffect";
import type { MapEffectRecord } from "../map/MapData";

/** An animated decoration of the map. After its last pass it leaves the map, and waits for its owner to dispose it. */
export class MapEffectView extends SheetEffect {
  private record: MapEffectRecord | undefined;

  play(record: MapEffectRecord): void {
    if (record === this.record) return;
    this.record = record;
    this.set({ x: record.x ?? 0, y: record.y ?? 0 });
    if (record.name) this.start(record.name, FACING_DOWN, record.loop ?? 0);
  }

  override recycle(): void {
    this.record = undefined;
    super.recycle();
  }

  protected override joinTicks(): void {
    GApp.avatarLayer.registerEffect(this, this.record?.below);
  }

  protected override leaveTicks(): void {
    GApp.avatarLayer.unregisterEffect(this);
  }
}
