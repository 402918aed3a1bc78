import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { CENTER, type Group, group } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { roundButton } from "@/widgets/theme";
import { hasWayToCampPet, openCampPet, ownsCampPet } from "../../camps/openCampPet";
import { MONSTER_PACKS } from "../protocol";
import { monsterPetsDot } from "../redPoints";

/** A pack on offer draws the eye of whoever is a noble. */
const isOffered = (): boolean => App.vip.svipGrade >= 1 && !MONSTER_PACKS.every(ownsCampPet);

/** Leads to the packs, and to the pet that came with them once the player has them all. */
function open(): void {
  const [first] = MONSTER_PACKS;
  if (first !== undefined && MONSTER_PACKS.every(ownsCampPet)) openCampPet(first);
  else SwitchHelps.openDBCamp(MONSTER_PACKS);
}

/** The way to the pets that raise what hunted monsters bring, and to the packs that hold them. */
export function monsterPacksEntry(): Group {
  const glow = new LoopingEffect().set(CENTER);
  const petBtn = roundButton("monster_json.monster_packs_png", "monster_camp_packs", { name: "petBtn" });
  const entry = group({ left: 0, bottom: 40 }, glow, petBtn);
  const refresh = () => {
    entry.visible = MONSTER_PACKS.some(hasWayToCampPet);
    glow.key = entry.visible && isOffered() ? EffectData.TONGYONG : undefined;
    petBtn.label = Language.getString(MONSTER_PACKS.every(ownsCampPet) ? "camp_pet" : "monster_camp_packs");
  };
  petBtn.on("tap", open);
  bindRedPoint(petBtn, monsterPetsDot.check, monsterPetsDot.events);
  listenWhileAlive(entry, [GEvent.GOODPACKAGE_UPDATE, GEvent.VIP_INFO_UPDATE], refresh);
  refresh();
  return entry;
}
