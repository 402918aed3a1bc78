import { DescriptorUtil } from "@/core/redpoint/DescriptorUtil";
import { Language } from "@/core/text/Language";
import { CENTER, column, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, redDot, rowPlate } from "@/widgets/theme";
import { bandModes } from "../../model/bandModes";

const PICTURE = 76;

const buttonSkin = skin("BattleTeamMainBtnItem", () => {
  const icon = image({ width: PICTURE, height: PICTURE });
  const nameTxt = heading({ textAlign: "center" });
  const dot = redDot({ right: 6, top: 6, visible: false });
  const root = group(
    { height: 122, touchThrough: false },
    rowPlate(FILL),
    column({ ...CENTER, align: "center", gap: 4 }, icon, nameTxt),
    dot,
  );
  return { root, parts: { icon, nameTxt, dot } };
});

/** The way to one of the band's modes, by its number. */
export class BattleTeamMainBtnItem extends BaseItemRenderer<number, PartsOf<typeof buttonSkin>> {
  constructor() {
    super(buttonSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.data !== undefined && bandModes.get(this.data)?.open());
    const events = bandModes.values().flatMap((mode) => mode.events ?? []);
    this.refreshOn([...new Set(events)], () => DescriptorUtil.delayRedPoint(this, this.showDot));
  }

  protected override dataChanged(mode: number): void {
    const { icon, nameTxt } = this.parts;
    icon.source = `battleteam_json.btm_mode${mode}_png`;
    nameTxt.text = Language.getString(bandModes.get(mode)?.label ?? "");
    this.showDot();
  }

  private showDot(): void {
    if (this.data !== undefined) this.parts.dot.visible = bandModes.get(this.data)?.dot?.() ?? false;
  }
}
