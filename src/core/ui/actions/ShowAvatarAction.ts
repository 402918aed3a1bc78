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
  onClosed?: () => void,
];

/** Presents a newly won appearance. */
export class ShowAvatarAction extends PopupAction<Params> {
  protected override execute(): void {
    const [masterType, sonType, grade, showKind, starGrade = 1] = this.paramData;
    const row = UpgradeTempCate.getTempByParams(masterType, sonType, grade);
    if (row) this.showPopup(SHOW_BY_MASTER_TYPE[masterType] ?? DEFAULT_SHOW, [row, showKind, starGrade]);
    else this.overAction();
  }

  protected override popupClosed(): void {
    const [, , , , , onClosed] = this.paramData;
    onClosed?.();
  }
}
