/*
 * Draws the button of one band mode and opens that mode on a tap. The row's data is only a number;
 * label, dot and action are looked up in bandModes each time they are needed.
 */
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { CENTER, column, FILL, group, image, type PartsOf, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, redDot, rowPlate } from "@/widgets/theme";
import { type BandModeEntry, bandModes } from "../../model/bandModes";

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
  private updateDot: (() => void) | undefined;

  constructor() {
    super(buttonSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => this.mode?.open());
    actAsButton(this);
    // The dot is bound once while the row's number can change, so it listens to the events of all
    // registered modes and checks only its own.
    const events = bandModes.values().flatMap(({ dot }) => dot?.events ?? []);
    this.updateDot = bindRedPoint(this.parts.dot, () => this.mode?.dot?.check(), events);
  }

  protected override dataChanged(mode: number): void {
    const { icon, nameTxt } = this.parts;
    icon.source = `battleteam_json.btm_mode${mode}_png`;
    nameTxt.text = Language.getString(this.mode?.label ?? "");
    // A new number raises no event, so the dot is checked by hand.
    this.updateDot?.();
  }

  /**
   * Undefined before the row has data or when no mode is registered under its number; callers then
   * do nothing.
   */
  private get mode(): BandModeEntry | undefined {
    return this.data === undefined ? undefined : bandModes.get(this.data);
  }
}
