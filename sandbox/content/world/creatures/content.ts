import { IconManager } from "@/core/resources/IconManager";
import { defineContent } from "../../build/defineContent";
import { joinSheets } from "../figureSheets";
import { creaturePortrait, creatureSheets } from "./recipes";
import { BOSSES, MONSTERS } from "./roster";

const roster = [...MONSTERS, ...BOSSES];

export default defineContent({
  animations: joinSheets(...roster.map(({ model, creature, scale }) => creatureSheets(model, creature, scale))),
  files: Object.fromEntries(
    roster.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
  ),
});
