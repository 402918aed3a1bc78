/*
 * Gives a boss his second form: a buff row that swaps his model when his life falls below a
 * threshold, the sheets that draw that model, and a short title that slams onto the screen. All
 * three hang on the same `model`, so they have to change together. The buff does nothing until a
 * boss carries TRUE_FORM, as the demon of the vaults does.
 */
import { BuffEffectType, BuffPeriod, BuffScope, TriggerCondition, TriggerNode } from "@/battle/buffs/buffKinds";
import { IconManager } from "@/core/resources/IconManager";
import type { Key } from "@/engine/skeleton/format";
import { lettering } from "../art/recipes/lettering";
import { rig, spin } from "../art/rig";
import { defineContent, rowsBy } from "../build/defineContent";
import { band, sunburst } from "../widgets/effects/ornaments";
import { creatureMapSheets } from "../world/creatures/recipes";
import { TRUE_DEMON } from "../world/creatures/roster";

/** The buff by which the inner demon, once he has lost half his life, sheds the form that he came in. */
export const TRUE_FORM = 30531;

const { model, name, creature, scale, motions } = TRUE_DEMON;

const SHOW_MS = 1500;
/**
 * Both key lists below share this moment, so that the name turns opaque just as it reaches its
 * smallest, 0.9, before it settles at 1.
 */
const IMPACT = 180;
const LEAVE = 1200;
/** The client puts the display this far left of the screen's middle. */
const MIDDLE = 110;

const presence: Key[] = [
  [0, 0],
  [IMPACT, 1],
  [LEAVE, 1],
  [SHOW_MS, 0],
];
const slam: Key[] = [
  [0, 2.6, "in"],
  [IMPACT, 0.9, "out"],
  [300, 1],
];

const announcement = rig(
  [MIDDLE - 210, -60, 420, 120],
  {
    light: { picture: sunburst("violet", 260), blend: "add", x: MIDDLE },
    band: { picture: band(420, 76), x: MIDDLE },
    name: { picture: lettering(name, { size: 50, tone: "pink" }), x: MIDDLE },
  },
  {
    s: {
      duration: SHOW_MS,
      tracks: {
        light: { alpha: presence, rotation: spin(SHOW_MS, 40) },
        band: { alpha: presence },
        name: { alpha: presence, scaleX: slam, scaleY: slam },
      },
    },
  },
);

/**
 * `triggerConP1` counts in thousandths, so that 500 is half of his life. The title's bones are
 * filed under the model's own name with `/name` added.
 */
export default defineContent({
  tables: {
    bufftemp: rowsBy("id", [
      {
        id: TRUE_FORM,
        desc: "真身：受创过半，现出本相",
        triggerNode: TriggerNode.Always,
        triggerCon: TriggerCondition.OwnLifeBelow,
        triggerConP1: 500,
        scopeType: BuffScope.Self,
        periodType: BuffPeriod.Lasting,
        type: BuffEffectType.Transform,
        typeP4: model,
      },
    ]),
  },
  animations: creatureMapSheets(model, creature, scale, motions),
  skeletons: { [IconManager.getBonesByName(`${model}/name`)]: announcement },
});
