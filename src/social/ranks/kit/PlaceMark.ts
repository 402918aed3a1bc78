import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { CENTER, Group, image, row } from "@/engine";
import { builder } from "@/widgets/builder";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { heading, ONE_LINE } from "@/widgets/theme";
import { OPEN_END, type PlaceArea } from "../rankSteps";

const SIZE = { width: 64, height: 48 } as const;
const MEDALS = 3;

/** A place or a range of places: a medal, digits, "4-10" or "11+". */
export class PlaceMark extends Group {
  private readonly medal = this.addChild(image({ ...CENTER, width: 46, height: 46 }));
  private readonly digits = new NumberView();
  private readonly range = this.addChild(heading({ ...ONE_LINE, ...CENTER, width: SIZE.width }));

  constructor() {
    super();
    this.set(SIZE);
    this.addChild(row(CENTER, this.digits));
  }

  set place(place: number) {
    this.area = [place];
  }

  set area([first = 0, last = first]: PlaceArea) {
    const isOne = first === last;
    const hasMedal = isOne && first >= 1 && first <= MEDALS;
    this.medal.set({ visible: hasMedal, source: hasMedal ? `core_json.core_icon_rank${first}_png` : undefined });
    this.digits.visible = isOne && !hasMedal;
    if (this.digits.visible) App.bitmapNum.getView(NumberFont.Rank, first, 0, this.digits);
    this.range.text = isOne ? "" : last === OPEN_END ? `${first}+` : Language.getString("task64", first, last);
  }
}

export const placeMark = builder(PlaceMark);
