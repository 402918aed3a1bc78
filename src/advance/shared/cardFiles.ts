/*
 * Lists what a card system has to have at hand to show its cards: for each card an icon, a name
 * picture and, where it stands as a model, its sheets.
 */
import { FileConst } from "@/core/resources/PATH";
import { Sex } from "@/core/utils/StringConst";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { figureFolders, findSheet } from "@/world/avatar/sheets/findSheet";
import type { CardManager } from "./CardManager";

const { ACTION_STAND, R_B } = AvatarConsts;

/** The files that a system's cards need: their pictures, and the sheets in which their models stand. */
export function cardFiles(cards: CardManager): string[] {
  const { art, look } = cards.system;
  // A look worn as "b" has a sheet for each value of `Sex`, so `modulstr` is then only the stem of
  // the names.
  const modelsOf = (model: string) =>
    look.wornAs === "b" ? Object.values(Sex).map((sex) => `${model}${sex}`) : [model];
  return cards.getAllTemp().flatMap((card) => {
    const { icon = 0, modulstr } = card;
    // A card without a model string, or one for which `look.drawing` gives something, adds its two
    // pictures and no sheet.
    const models = modulstr && !look.drawing?.(card) ? modelsOf(modulstr) : [];
    const sheets = models.map((model) => findSheet(figureFolders(), model, look.part, ACTION_STAND, R_B));
    return [cards.cardIcon(icon), art.name(icon), ...sheets.map((sheet) => sheet + FileConst.json)];
  });
}
