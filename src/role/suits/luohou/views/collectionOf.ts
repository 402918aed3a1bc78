import { pieceId } from "@/core/goods/goodsKinds";
import { Language } from "@/core/text/Language";
import { gradeOf, pieceName } from "../../SuitOwner";
import type { SuitLine } from "../SuitLine";
import type { CollectionEntry } from "./LuohouEquipProItem";

/** What the next grade of a line's suit skill asks for: a title in rich text, and the parts. */
export function collectionOf(suit: SuitLine): { title: string; members: CollectionEntry[] } {
  const { parts, skillGrade, topSkillGrade, line } = suit;
  const star = Math.min(skillGrade + 1, topSkillGrade);
  const count = suit.countReaching(star);
  const titleKey = count >= parts.length ? "godsuit79" : "godsuit78";
  return {
    title: Language.getString(titleKey, star, Language.getString(`godsuit73_${line}`), count, parts.length),
    members: parts.map(({ partType }) => {
      const worn = suit.wornPiece(partType);
      return { name: pieceName(worn?.tid ?? pieceId(partType, 1)), star, grade: gradeOf(worn) };
    }),
  };
}
