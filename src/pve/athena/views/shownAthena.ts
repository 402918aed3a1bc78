/*
 * Creates the four blocks once and returns them with a `show` function that fills them from an
 * `AthenaShown` record. The grades and the power come from that record and not from the player's
 * own state in `App`. `show` may be called again with another record, as it overwrites the texts
 * and replaces the whole talent list.
 */
import { Language } from "@/core/text/Language";
import { list } from "@/engine";
import { figureStand } from "@/items/tips/blocks/figureStand";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { ATHENA, PlaneTrack } from "../../godsPlane/protocol";
import { goddessModel } from "../athenaArt";
import type { AthenaShown } from "../protocol";
import { type Talent, talentRow } from "../talents";
import { AthenaSkilltfItem, type TalentLine } from "./AthenaSkilltfItem";

/**
 * Gives a list of one line or none, so that `show` can spread it. A missing grade counts as 0, and
 * neither grade 0 nor a talent without a row leaves a line.
 */
function talentLine(talent: Talent, grade = 0): TalentLine[] {
  const temp = talentRow(talent);
  return temp && grade > 0 ? [{ temp, grade }] : [];
}

/** Somebody's Athena: her figure, her power, her favour and her talents, in this order. */
export function shownAthena() {
  const { root: stand, figure } = figureStand();
  const power = centredPower({ alignSelf: "center" });
  const gradeTxt = caption({ textAlign: "center" });
  const talentList = list({ renderer: AthenaSkilltfItem, gap: spacing.sm });
  return {
    blocks: [stand, power, gradeTxt, talentList],
    show({ gr = 0, cap = 0, p1, p2 }: AthenaShown): void {
      figure.updatePart(goddessModel(ATHENA), AvatarConsts.PART_BODY);
      power.update(cap);
      gradeTxt.text = Language.getString("athena_shown", gr);
      talentList.items = [...talentLine(PlaneTrack.ClothesSuit, p1), ...talentLine(PlaneTrack.StarSignSkill, p2)];
    },
  };
}
