/*
 * Draws one part of a pyx as an icon with its grade and a red point, and opens the part's popup on
 * a tap. The part is fixed at construction, so the page makes new items when another suit is
 * chosen. Between those changes an item redraws itself from the state on PYX_EVENTS.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { Component, column, group, image, type PartsOf, skin } from "@/engine";
import { ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS, pyxChecks } from "../redPoints";
import { LingXiaoPyxPartPopUI } from "./LingXiaoPyxPartPopUI";

const SIDE = 80;

const partSkin = skin("LingXiaoPyxPartItem", () => {
  const icon = image("", { width: SIDE, height: SIDE });
  const redPointImg = redDot();
  const gradeLab = outlinedText(ONE_LINE);
  return {
    root: column({ gap: 2, align: "center", touchThrough: false }, group(icon, redPointImg), gradeLab),
    parts: { icon, redPointImg, gradeLab },
  };
});

/** A part of a pyx: dark until it has a grade. A tap leads to its next one. */
export class LingXiaoPyxPartItem extends Component<PartsOf<typeof partSkin>> {
  constructor(private readonly part: number) {
    super(partSkin);
    this.name = "LingXiaoPyxPartItem";
    this.on("tap", () => App.ui.popup(UIConst.LINGXIAO_LEAGUE, LingXiaoPyxPartPopUI, null, part));
    listenWhileAlive(this, PYX_EVENTS, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { icon, redPointImg, gradeLab } = this.parts;
    const grade = App.lx.getLxPyxPartGrade(this.part);
    // A part without a row gets icon number 0 rather than throwing.
    icon.source = pyxArt.part(App.lx.pyxState.partRow(this.part)?.icon ?? 0);
    // The empty list matters as much as the filter: when the grade goes from 0 to 1, it takes the
    // darkening off again.
    icon.filters = grade > 0 ? [] : [UIFilter.getDarkFilter()];
    gradeLab.text = Language.getString(grade > 0 ? "public105" : "public010", grade);
    gradeLab.textColor = grade > 0 ? Color.B : Color.D;
    redPointImg.visible = pyxChecks.checkLxPyxPartRed(this.part);
  }
}
