import { Catalog } from "@/engine/resources/Catalog";
import { SCREENS_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import type { Plan } from "./Plan";
import { withEnding } from "./planImage";
import { isFirstWave } from "./waves";

/** What is loaded before the map, and what soon after the first blow. */
const [FIRST_GROUPS, NEXT_GROUPS] = [
  ["login", "theme", "main"],
  [SECOND_WAVE_GROUP, SCREENS_GROUP],
];
/** The grounds of the first fights, and those who fight on them. */
const FIRST_FIGHT = /^(map_pc\/(1001|2001)|avatar\/(1011|201|301|m106|boss291)|skill_name|icons\/(head|skill))\//;
/** Phones alone ask for the one kind. Composing the other holds up whatever is asked for meanwhile. */
const [PHONE_FILE, SOUND] = [/\.ktx$|^map\//, /^sound\//];

/** The plan's files, those that a new player needs first ahead of the others. */
export function orderOfNeed(plan: Plan): string[] {
  const catalog = new Catalog("", plan.manifest());
  const filesOf = (group: string) =>
    catalog.group(group).flatMap((member) => {
      const item = catalog.locate(member)?.item;
      if (!item) return [];
      return item.type === "sheet" ? [item.url, withEnding(item.url, ".webp")] : [item.url];
    });
  const outputs = plan.outputs.entries();
  const paths = outputs.map(({ key }) => key);
  const forAll = (path: string) => !PHONE_FILE.test(path) && !SOUND.test(path);
  return [
    ...new Set([
      ...FIRST_GROUPS.flatMap(filesOf),
      ...paths.filter((path) => FIRST_FIGHT.test(path)),
      ...NEXT_GROUPS.flatMap(filesOf),
      ...outputs.filter((output) => isFirstWave(output) && forAll(output.key)).map(({ key }) => key),
      ...paths.filter(forAll),
      ...paths.filter((path) => SOUND.test(path)),
      ...paths,
    ]),
  ];
}
