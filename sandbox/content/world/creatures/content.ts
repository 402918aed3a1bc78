/*
 * Registers map animations and a portrait file for the creatures of both rosters.
 */
import { IconManager } from "@/core/resources/IconManager";
import { defineContent } from "../../build/defineContent";
import { joinSheets } from "../figureSheets";
import { creatureMapSheets, creaturePortrait } from "./recipes";
import { BOSSES, MONSTERS } from "./roster";

/**
 * Bosses come last, so if two entries led to the same portrait path, the boss's picture would be
 * kept.
 */
const roster = [...Object.values(MONSTERS), ...Object.values(BOSSES)];

export default defineContent({
  animations: joinSheets(
    ...roster.map(({ model, creature, scale, motions }) => creatureMapSheets(model, creature, scale, motions)),
  ),
  files: Object.fromEntries(
    roster.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
  ),
});
