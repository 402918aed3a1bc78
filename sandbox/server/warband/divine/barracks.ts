/*
 * Turns a player's stored line-up into the legion that fights in the divine battle. A view over
 * his companions, phantoms and plane says what he owns and how strong it is; the strength of the
 * line-up is worked out from that view, and the legion from the resulting attributes.
 */
import { type Player, playerRecord } from "@sandbox/server/runtime";
import { godForceOfCard } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { type Barracks, fighterSkill, lineUpStrength } from "@/warband/divine/fighters";
import { legionOf, type MiniSkillTemp } from "@/warband/divine/miniGame";
import { FighterKind, type LineUp } from "@/warband/divine/protocol";
import { PhantomAccount } from "../../advance/phantom/PhantomAccount";
import { meets } from "../../core/conditions";
import { planeOf } from "../../pve/godsPlane/planes";
import { stateOf } from "../../shikigami/shikigami";
import type { Troops } from "./battle";

export const lineUps = playerRecord("divineLineUp", (): LineUp => ({}));

export function barracksOf(player: Player): Barracks {
  const companions = stateOf(player);
  const phantoms = new PhantomAccount(player);
  const plane = planeOf(player);
  return {
    owns(kind, sonType) {
      if (kind === FighterKind.Companion) return companions.getStarByType(sonType) > 0;
      // A phantom's stars count only once the main skill has a grade.
      if (kind === FighterKind.Phantom)
        return phantoms.god.getMainSkillGrade() > 0 && phantoms.getStarGrade(sonType) > 0;
      return plane.checkGoddessAct(PlaneSwitch.Athena) && plane.getAthenaGrade(sonType) > 0;
    },
    godForce(kind, sonType) {
      const card = phantoms.cardRow(sonType);
      if (kind === FighterKind.Companion) return companions.getSkgmGodForce(sonType);
      // Athena's fighters add nothing here, nor does a phantom without a card row.
      return kind === FighterKind.Phantom && card ? godForceOfCard(phantoms, card) : 0;
    },
    isPlaceOpen: (place) => meets(player, place),
  };
}

/** The player's legion as it stands now. */
export function troopsOf(player: Player): Omit<Troops, "advantage"> {
  // The advantage is left out of the result, so the caller has to add it before a fight.
  const lineUp = lineUps.of(player);
  const { cap, attrs } = lineUpStrength(lineUp, barracksOf(player));
  const skillsOf = (kind: FighterKind): MiniSkillTemp[] =>
    (lineUp[kind] ?? []).flatMap((sonType) => {
      const row = rowOf(kind, sonType);
      // A fighter without a row or skill is skipped and leaves no gap. Only the first Athena skill
      // found becomes the blessing.
      return (row && fighterSkill(row)) ?? [];
    });
  const legion = legionOf(attrs);
  return {
    ...legion,
    name: player.name,
    cap,
    life: legion.hp,
    blessing: skillsOf(FighterKind.Athena)[0],
    phantoms: skillsOf(FighterKind.Phantom),
    companions: skillsOf(FighterKind.Companion),
  };
}
