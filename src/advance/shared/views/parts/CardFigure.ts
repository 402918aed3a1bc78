import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { glow, pedestal } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { CardSystem } from "../../CardSystem";
import { ownerOf } from "../../growthOwners";

const SIZE = { width: 360, height: 290 } as const;
const GROUND = 262;
const FIGURE_SCALE = 0.85;
/** A rider stands higher by the back of the mount. */
const RIDER_SCALE = 0.66;

/** A card's look on a lit pedestal. What is worn shows on the player; a companion stands alone. */
export class CardFigure extends Group {
  readonly figureView = new FigureView().set({ x: SIZE.width / 2, y: GROUND, includeInLayout: false });

  constructor() {
    super();
    this.set(SIZE);
    this.addChild(glow({ horizontalCenter: 0, verticalCenter: 0 }));
    this.addChild(pedestal({ horizontalCenter: 0, verticalCenter: GROUND - SIZE.height / 2 }));
    this.addChild(this.figureView);
  }

  /** Shows a card of any type code. One that is not of a card system stands alone. */
  showCard(card: UpgradeTemp): void {
    this.show(ownerOf(card.masType).cards?.system ?? { look: { part: "b" } }, card);
  }

  show({ look }: Pick<CardSystem, "look">, card: UpgradeTemp | undefined): void {
    this.figureView.scale = look.part === "m" ? RIDER_SCALE : FIGURE_SCALE;
    if (look.wornAs === look.part) {
      const outfit = { ...App.player.model, sex: App.playerVo.sex, [look.part]: card?.modulstr };
      FigureUtils.updateAvatar(outfit, this.figureView, look.part === "m" ? 0 : HidePart.Mount);
    } else {
      this.figureView.updatePart(card?.modulstr ?? "", look.part);
    }
  }
}

export const cardFigure = builder(CardFigure);
