/*
 * Plans an MP3 file for each sound and registers its path by name; the sound's recipe is both the
 * cache key and the encoder's input.
 */
import { encodeMp3 } from "./encoders/encodeMp3";
import type { Plan } from "./Plan";
import type { PlannedSource } from "./PlannedContent";
import { Section } from "./Section";

export function planSounds(plan: Plan, sources: readonly PlannedSource[]): void {
  for (const { key, value, file } of Section.gather(sources, "sound", (content) => content.sounds).entries()) {
    const path = `sound/${key}.mp3`;
    plan.add(path, { artifact: plan.cache.artifact(value, () => encodeMp3(value)) }, file);
    plan.name(path, file);
  }
}
