import { App } from "@/core/App";
import { CENTER, Component, FILL, type Image, Tween } from "@/engine";
import { glow, slotHighlight } from "@/widgets/theme";

/** So far it reaches beyond the cell: a lit frame alone would be lost among those of golden goods. */
const REACH = 38;
const TRAIL_MS = 260;

export interface CellLights {
  /** Goes behind the goods. */
  lightImg: Image;
  /** Goes over them. */
  litImg: Image;
}

export function cellLights(side: number): CellLights {
  const size = side + REACH * 2;
  return {
    lightImg: glow({ ...CENTER, width: size, height: size, visible: false }),
    litImg: slotHighlight({ ...FILL, visible: false }),
  };
}

/** A prize over which a light runs. */
export class LitCell<Parts extends CellLights> extends Component<Parts> {
  private isLit = false;

  /** A light that runs on leaves a trail. */
  set lit(lit: boolean) {
    if (lit === this.isLit) return;
    this.isLit = lit;
    for (const light of [this.parts.lightImg, this.parts.litImg]) {
      Tween.removeTweens(light);
      if (lit || !App.gamesetting.tweenPlay) light.set({ visible: lit, alpha: 1 });
      else Tween.get(light).to({ alpha: 0 }, TRAIL_MS).set({ visible: false });
    }
  }
}
