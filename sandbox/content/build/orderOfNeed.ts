import { Catalog } from "@/engine/resources/Catalog";
import { DATA_GROUP, MAP_GROUP, SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import type { Plan } from "./Plan";
import { withEnding } from "./planImage";
import { isFirstWave } from "./waves";

/** What is loaded before the map, and what soon after the first blow. */
const [FIRST_GROUPS, NEXT_GROUPS] = [
  ["login", "theme", "loading", DATA_GROUP, "main", MAP_GROUP],
  [SECOND_WAVE_GROUP, SCREENS_GROUP],
];
/** The grounds of the first fights, and those who fight on them. */
const FIRST_FIGHT = /^(map_pc\/(1001|2001)|avatar\/(1011|201|301|m106|boss291)|skill_name|icons\/(head|skill))\//;
/** Phones alone ask for the one kind. Composing the other holds up whatever is asked for meanwhile. */
const [PHONE_FILE, SOUND] = [/\.ktx$|^map\//, /^sound\//];

/** The paths of the files that loading some groups takes. */
export function filesOfGroups(plan: Plan, groups: readonly string[]): string[] {
  const catalog = new Catalog("", plan.manifest());
  const members = groups.flatMap((group) => catalog.group(group));
  return members.flatMap((member) => {
    const item = catalog.locate(member)?.item;
    if (!item) return [];
    return item.type === "sheet" ? [item.url, withEnding(item.url, ".webp")] : [item.url];
  });
}

/** The plan's files, those that a new player needs first ahead of the others. */
export function orderOfNeed(plan: Plan): string[] {
  const outputs = plan.outputs.entries();
  const paths = outputs.map(({ key }) => key);
  const forAll = (path: string) => !PHONE_FILE.test(path) && !SOUND.test(path);
  return [
    ...new Set([
      ...filesOfGroups(plan, FIRST_GROUPS),
      ...paths.filter((path) => FIRST_FIGHT.test(path)),
      ...filesOfGroups(plan, NEXT_GROUPS),
      ...outputs.filter((output) => isFirstWave(output) && forAll(output.key)).map(({ key }) => key),
      ...paths.filter(forAll),
      ...paths.filter((path) => SOUND.test(path)),
      ...paths,
    ]),
  ];
}
