import { STRIP_FRAMES } from "@/engine/resources/formats";
import type { CodeTexts } from "./characters";
import { checkReferences } from "./checkReferences";
import { Plan } from "./Plan";
import type { PlannedSource } from "./PlannedContent";
import { planData } from "./planData";
import { planFonts } from "./planFonts";
import { planMaps } from "./planMaps";
import { planPictures } from "./planPictures";
import { planSheets } from "./planSheets";
import { planSounds } from "./planSounds";
import type { RecipeCache } from "./RecipeCache";

/** Merges and checks all content. Without the client's own texts to cut them to, no fonts are planned. */
export function planContent(sources: readonly PlannedSource[], cache: RecipeCache, codeTexts?: CodeTexts): Plan {
  const { plan, data } = planFiles(sources, cache, codeTexts);
  checkReferences(plan, data, sources);
  return plan;
}

/** The files of some modules alone, which may refer to those of others. */
export function planFiles(sources: readonly PlannedSource[], cache: RecipeCache, codeTexts?: CodeTexts) {
  const plan = new Plan(cache);
  const data = planData(plan, [...sources, ...sources.flatMap(countStripFrames)]);
  if (codeTexts) planFonts(plan, data, codeTexts);
  planSheets(plan, sources);
  planPictures(plan, sources);
  planMaps(plan, sources);
  planSounds(plan, sources);
  for (const [group, members] of sources.flatMap(({ content }) => Object.entries(content.groups ?? {}))) {
    for (const member of members) plan.addToGroup(group, member);
  }
  return { plan, data };
}

/** A strip is one picture, so the client has to be told where to cut it. */
function countStripFrames({ file, content: { strips } }: PlannedSource): PlannedSource[] {
  if (!strips) return [];
  const counts = Object.entries(strips).map(([name, frames]) => [name, frames.length]);
  return [{ file, content: { json: { [STRIP_FRAMES]: Object.fromEntries(counts) } } }];
}
