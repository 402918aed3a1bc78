import { Registry } from "@/core/features/Registry";
import type { MapEffectRecord } from "../map/MapData";
import { MapEffectView } from "./MapEffectView";

export interface MapEffect {
  play(record: MapEffectRecord): void;
  dispose(): void;
}

const effectClasses = new Registry<number, new () => MapEffect>("map effect types");

/** Makes the effects that a map's records ask for. */
export const MapEffectAction = {
  addAction(type: number, effectClass: new () => MapEffect): void {
    effectClasses.register(type, effectClass);
  },

  /** Plays the record. The caller disposes the effect. */
  do(record: MapEffectRecord | undefined): MapEffect | undefined {
    if (!record) return undefined;
    const effect = new (effectClasses.find(record.type ?? 0) ?? MapEffectView)();
    effect.play(record);
    return effect;
  },
};
