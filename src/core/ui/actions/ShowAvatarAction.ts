import { UpgradeTempCate } from "../../config/UpgradeTempCate";
import { PopupAction } from "./PopupAction";

const DEFAULT_SHOW = "GoodsAwardAvatarFrame";
const SHOW_BY_MASTER_TYPE: Record<number, string> = {
  247: "GoodsYiWenLuFrame",
  342: "GoodsYiWenLuFrame",
  414: "GoodsYiWenLuFrame",
  389: "GoodsWeaponSoulFrame",
};

type Params = [
  masterType: number,
  sonType: number,
  grade: number,
  showKind: number,
  starGrade?: number,
  onOver?: () => void,
];

/** Presents a newly won appearance. What follows it comes even if it cannot be shown, as after a failed download. */
export class ShowAvatarAction extends PopupAction<Params> {
  protected override execute(): void {
    const [masterType, sonType, grade, showKind, starGrade = 1] = this.paramData;
    const row = UpgradeTempCate.getTempByParams(masterType, sonType, grade);
    if (row) this.showPopup(SHOW_BY_MASTER_TYPE[masterType] ?? DEFAULT_SHOW, [row, showKind, starGrade]);
    else this.overAction();
  }

  override dispose(): void {
    const [, , , , , onOver] = this.paramData;
    onOver?.();
  }
}
