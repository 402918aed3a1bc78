import { IconManager } from "@/core/resources/IconManager";
import { defineContent } from "../../build/defineContent";
import { joinSheets } from "../figureSheets";
import { STANDING_MOTIONS } from "./motion";
import { creatureMapSheets, creaturePortrait } from "./recipes";
import { BOSSES, MONSTERS } from "./roster";

const monsters = Object.values(MONSTERS);
const bosses = Object.values(BOSSES);
const roster = [...monsters, ...bosses];

export default defineContent({
  animations: joinSheets(
    ...monsters.map(({ model, creature, scale }) => creatureMapSheets(model, creature, scale)),
    ...bosses.map(({ model, creature, scale }) => creatureMapSheets(model, creature, scale, STANDING_MOTIONS)),
  ),
  files: Object.fromEntries(
    roster.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
  ),
});
