/*
 * Turns a topic and its three steps into the texts and medallion files that a how-to display looks
 * up by key.
 */
import { HOW_TO_ICON_SIZE, howToIcon, howToKey } from "@/widgets/kit/howToArt";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { medallion } from "../art/recipes/medallion";

type Step = [subject: Subject, name: string, desc: string];

/** The texts and pictures of `howTo(topic)`. */
export function defineHowTo(topic: string, title: string, tone: Tone, steps: [Step, Step, Step]) {
  // Steps are numbered from 1. Texts and icons must use the same number, since the step's position
  // is what links them.
  const texts = steps.flatMap(([, name, desc], index) => {
    const key = howToKey(topic, index + 1);
    return [
      [key, name],
      [`${key}_desc`, desc],
    ] as const;
  });
  const files = steps.map(
    ([subject], index) =>
      [howToIcon(topic, index + 1), medallion(subject, "", { size: HOW_TO_ICON_SIZE, tone })] as const,
  );
  return { texts: { [howToKey(topic)]: title, ...Object.fromEntries(texts) }, files: Object.fromEntries(files) };
}
