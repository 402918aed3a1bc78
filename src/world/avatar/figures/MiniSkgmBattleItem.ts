import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { builder } from "@/widgets/builder";
import { AvatarConsts, type Direction } from "../AvatarConsts";
import { FigureBattleView } from "./FigureBattleView";

export interface MiniCompanion {
  /** The master and son type of its growth track. */
  mtype: number;
  stype: number;
  direct?: Direction;
  action?: string;
  scale?: number;
}

const FEET = { x: 20, y: 45 } as const;
/** The kinds of companion (the `p1` of their row) whose models are drawn large. */
const LARGE_KINDS = [5, 6];
const LARGE_KIND_SCALE = 0.6;

/** A companion in a small fight on a screen. */
export class MiniSkgmBattleItem extends BaseUI {
  private readonly figure = this.addChild(new FigureBattleView().set(FEET));

  constructor() {
    super("MiniSkgmBattleItem");
  }

  setData({
    mtype,
    stype,
    direct = AvatarConsts.R_R,
    action = AvatarConsts.ACTION_STAND,
    scale = 1,
  }: MiniCompanion): void {
    const row = UpgradeTempCate.getTempByParams(mtype, stype, 1);
    if (!row) return;
    this.figure.direction8 = direct;
    this.figure.updatePart(row.modulstr, AvatarConsts.PART_BODY);
    this.figure.setAction(action);
    this.figure.scale = scale * (LARGE_KINDS.includes(Number(row.p1)) ? LARGE_KIND_SCALE : 1);
  }
}

export const miniCompanion = builder(MiniSkgmBattleItem);
