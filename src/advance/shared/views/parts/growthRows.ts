// List rows for the pages and pop-ups of growth systems.
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { sourceName } from "@/widgets/buy/OutputItem";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors, cssColor, textSizes } from "@/widgets/theme";
import { descRowSkin, detailRowSkin, skillAttrSkin } from "./growthRows.skin";

const REACHED_COLOR = 0x25f545;
const UNREACHED_COLOR = 0x6b6c6e;

abstract class DescRow<T> extends BaseItemRenderer<T, PartsOf<typeof descRowSkin>> {
  constructor() {
    super(descRowSkin);
  }

  protected abstract textOf(data: T): string;

  protected override dataChanged(data: T): void {
    this.parts.descLab.richText = this.textOf(data);
  }
}

export class SimpleDescItem extends DescRow<{ desc: string }> {
  protected override textOf({ desc }: { desc: string }): string {
    return desc;
  }
}

export interface SkillLevel {
  grade: number;
  desc: string;
  /** The player's grade of the skill. */
  currGrade: number;
}

/** What one grade of a skill does, in green once the player has reached it. */
export class BaseSkillDescItem extends DescRow<SkillLevel> {
  protected override initView(): void {
    this.parts.descLab.size = textSizes.caption;
  }

  protected override textOf({ grade, desc, currGrade }: SkillLevel): string {
    return Language.getString("pinion24", cssColor(currGrade >= grade ? REACHED_COLOR : UNREACHED_COLOR), grade, desc);
  }
}

/** The room for pills that comes with a star or grade, `index`, against the one that the player has, `upGrade`. */
export interface SwallowTier {
  index: number;
  addnum: number;
  upGrade: number;
}

export class BaseSwallowTipsItem extends DescRow<SwallowTier> {
  protected override textOf({ index, addnum, upGrade }: SwallowTier): string {
    return upGrade >= index
      ? Language.getString("swa14", index, addnum)
      : Language.getString("swa15", index, addnum, upGrade, index);
  }
}

interface JumpDesc {
  jid: number;
  color?: number;
}

/** Names a source of goods, and leads there. */
export class JumpDescItem extends DescRow<JumpDesc> {
  protected override initEvent(): void {
    this.onTap(this, () => this.data && TaskHelp.skip(this.data.jid));
  }

  protected override textOf({ jid }: JumpDesc): string {
    return Language.getString("public247", sourceName(jid));
  }

  protected override dataChanged(data: JumpDesc): void {
    super.dataChanged(data);
    const isClosed = TaskHelp.whyClosed(data.jid) !== undefined;
    this.parts.descLab.textColor = data.color ?? (isClosed ? colors.textMuted : colors.link);
  }
}

export interface SkillDetail {
  desc: string;
  /** Rich text. */
  value: string | number;
}

export class BaseSkillDeTailItem extends BaseItemRenderer<SkillDetail, PartsOf<typeof detailRowSkin>> {
  constructor() {
    super(detailRowSkin);
  }

  protected override dataChanged({ desc, value }: SkillDetail): void {
    this.parts.descLab.text = desc;
    this.parts.valueLab.richText = String(value);
  }
}

interface SkillAttr {
  title: string;
  desc: string;
  goodsId?: number;
}

/** A heading over a value, which may be an amount of goods. */
export class SkillAttrItem extends BaseItemRenderer<SkillAttr, PartsOf<typeof skillAttrSkin>> {
  constructor() {
    super(skillAttrSkin);
  }

  protected override dataChanged({ title, desc, goodsId }: SkillAttr): void {
    const { titleLab, descLab, goodsIcon } = this.parts;
    titleLab.richText = title;
    descLab.richText = desc;
    goodsIcon.visible = Boolean(goodsId);
    if (goodsId) goodsIcon.goodsTid = goodsId;
  }
}

export { BaseEightTeenPxLab as BaseNextAttrItem } from "@/widgets/rows/textRows";
