import { Language } from "@/core/text/Language";
import { group, ItemRenderer, type PartsOf, skin } from "@/engine";
import { caption } from "@/widgets/theme";
import { inColor, memberColor } from "../../views/attrText";
import { getGoodsStarByGrade } from "../lines";

export interface CollectionEntry {
  name: string;
  /** The grade that the next suit skill asks for, and that of the worn piece. */
  star: number;
  grade: number;
}

const proItemSkin = skin("LuohouEquipProItem", () => {
  const nameTxt = caption();
  return { root: group({ width: 190, height: 22 }, nameTxt), parts: { nameTxt } };
});

/** One part in the list of what a suit skill asks for. */
export class LuohouEquipProItem extends ItemRenderer<CollectionEntry, PartsOf<typeof proItemSkin>> {
  constructor() {
    super(proItemSkin);
  }

  protected override dataChanged({ name, star, grade }: CollectionEntry): void {
    const text = getGoodsStarByGrade(grade + 1) ? Language.getString("godsuit87", star, name) : name;
    this.parts.nameTxt.richText = inColor(memberColor(grade >= star), text);
  }
}
