import { attrText } from "@/advance/shared/attrText";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { litText } from "@/advance/shared/suitText";
import { App } from "@/core/App";
import { type MaybeAttrs, scaleAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { sequence } from "@/core/utils/lists";
import { elementLevelOf } from "../growth/rules";
import { totalPower } from "../growth/state/grownAttrs";
import { SkgmType } from "../model/protocol";
import { cardRow } from "../model/rules";

/** A piece gives a tenth of its attributes without its card, and all the rest with it. */
export const SHARE_WITHOUT_CARD = 0.1;

/** The power of a piece at its present grade, in the hands of its card's owner. */
export function fullPower(piece: UpgradeTemp): number {
  const grade = Math.max(1, App.shikigami.getSuitStarByType(piece.sonType));
  return totalPower(App.shikigami.pieceWorth(piece, grade));
}

const share = (attrs: MaybeAttrs, factor: number): MaybeAttrs => attrs && scaleAttrs(attrs, factor);

/** What a piece gives by itself. */
export function ownAttrs(piece: UpgradeTemp): MaybeAttrs {
  const grade = App.shikigami.getSuitStarByType(piece.sonType);
  return share(App.shikigami.pieceWorth(piece, Math.max(1, grade))[0], SHARE_WITHOUT_CARD);
}

/** What it gives to the owner of its card, under a line that says whether the player is one. */
export function cardBonusText(piece: UpgradeTemp): string {
  const { shikigami } = App;
  const grade = shikigami.getSuitStarByType(piece.sonType);
  const card = cardRow(Number(piece.p3));
  const isOwned = shikigami.getStarByType(Number(piece.p3)) > 0;
  const [attrs] = shikigami.pieceWorth(piece, Math.max(1, grade));
  const element = Language.getString(`shikigami101_${piece.p1}`, elementLevelOf(piece, Math.max(1, grade)) || 1);
  // In one line, as the smallest screen has no room for more above and below the suit.
  const gains = attrText(share(attrs, 1 - SHARE_WITHOUT_CARD)).replaceAll("\n", "　");
  const bonus = `${gains}\n${element}`;
  return [
    isOwned
      ? Language.getString("shikigami143")
      : Language.getString("shikigami144", card?.name ?? "", fullPower(piece)),
    grade > 0 && isOwned ? bonus : litText(bonus, false),
  ].join("\n");
}

/** The pieces of a suit, and the effects that it gains as all of them rise. */
export function artifactSuitText(suit: UpgradeTemp): string {
  const { shikigami } = App;
  const grade = shikigami.getSuitBygrade(suit.sonType);
  const members = numbersOf(suit.p5).flatMap((piece) => rowOf(SkgmType.Artifact, piece) ?? []);
  const gradeOf = ({ sonType }: UpgradeTemp) => shikigami.getSuitStarByType(sonType);
  const memberLine = (member: UpgradeTemp) => {
    const key = gradeOf(member) > 0 ? "shikigami119" : "shikigami120";
    return litText(Language.getString(key, member.desc ?? "", gradeOf(member)), gradeOf(member) > 0);
  };
  const rows = sequence(suit.maxgrade, 1).flatMap((level) => rowOf(suit.masType, suit.sonType, level) ?? []);
  const effectLine = (row: UpgradeTemp, index: number) =>
    litText(`${Language.getString("saft6", Number(row.p2))}：${effectOf(row)}`, grade > index);
  const held = members.filter((member) => gradeOf(member) > 0).length;
  const counts = [
    Language.getString("saft5", held, members.length),
    Language.getString("shikigami_artifact_effects", grade, rows.length),
  ];
  return [counts.join("　"), ...members.map(memberLine), ...rows.map(effectLine)].join("\n");
}

function effectOf({ skillid, attrid2 }: UpgradeTemp): string {
  if (skillid) return TemplateManager.getSkillTempById(skillid + 1)?.desc ?? "";
  return (attrid2 && TemplateManager.getAttriTempsById(attrid2 + 1)?.desc) || "";
}
