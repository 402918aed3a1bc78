import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Group, image } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { builder } from "@/widgets/builder";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { glow, pedestal } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureActionView } from "@/world/avatar/figures/FigureActionView";
import type { CardSystem, Drawing } from "../../CardSystem";
import { ownerOf } from "../../growthOwners";
import { costOf } from "../../rules/upgradeRows";

const SIZE = { width: 360, height: 290 } as const;
const GROUND = 262;
const PICTURE = { width: 200, height: 200, horizontalCenter: 0, top: 44 } as const;
/** A drawn card fills the stage. */
const DRAWN = { width: 300, height: 290, horizontalCenter: 0, top: 0 } as const;
const FIGURE_SCALE = 0.85;
/** A rider stands higher by the back of the mount. */
const RIDER_SCALE = 0.66;

/** The keys of a player's record that dress the player's own figure. */
const WORN_ON_PLAYER = ["b", "w", "wing", "m", "mask"];

const goodsIconOf = (card: UpgradeTemp): string => IconManager.getGoodsIconSrc(costOf(card).tid);

/** A card's look on a lit pedestal. What is worn shows on the player; a companion stands alone. */
export class CardFigure extends Group {
  readonly figureView = new FigureActionView().set({ x: SIZE.width / 2, y: GROUND, includeInLayout: false });
  private readonly pictureImg = image(PICTURE);
  private skeleton: BonesDisplay | undefined;
  private isDrawn = false;
  private shownModel: string | number | undefined;

  /** @param figureScale Of whatever is no mount. */
  constructor(private readonly figureScale = FIGURE_SCALE) {
    super();
    this.set(SIZE);
    this.addChild(glow({ horizontalCenter: 0, verticalCenter: 0 }));
    this.addChild(pedestal({ horizontalCenter: 0, verticalCenter: GROUND - SIZE.height / 2 }));
    this.addChild(this.figureView);
    this.addChild(this.pictureImg);
  }

  /** Shows a card of any type code. One that is not of a card system stands alone, or as a picture if it has no figure. */
  showCard(card: UpgradeTemp): void {
    const { cards, picture, look = { part: "b" } } = ownerOf(card.masType);
    const isPicture = !cards && (picture !== undefined || !card.modulstr);
    this.show(cards?.system ?? { look }, isPicture ? undefined : card);
    if (!this.isDrawn) this.pictureImg.set(PICTURE).source = isPicture ? (picture ?? goodsIconOf)(card) : "";
  }

  show({ look }: Pick<CardSystem, "look">, card: UpgradeTemp | undefined): void {
    const drawing = card && look.drawing?.(card);
    if (drawing || this.isDrawn) this.showDrawing(drawing);
    if (drawing) return;
    this.figureView.scale = look.part === "m" ? RIDER_SCALE : this.figureScale;
    if (look.wornAs && WORN_ON_PLAYER.includes(look.wornAs)) {
      const outfit = { ...App.player.model, sex: App.playerVo.sex, [look.wornAs]: card?.modulstr };
      FigureUtils.updateAvatar(outfit, this.figureView, look.part === "m" ? 0 : HidePart.Mount);
    } else {
      FigureUtils.showOnly(look.part, card?.modulstr ?? "", this.figureView);
    }
    if (card?.modulstr !== this.shownModel) this.presentFigure();
    this.shownModel = card?.modulstr;
  }

  /** What a touch brings out: the model's other action and its effect, or a hop where it has neither. */
  showOff(): void {
    if (this.presentFigure()) return;
    for (const look of [this.figureView, this.pictureImg, this.skeleton]) if (look) TweenPlugin.showHopTween(look);
  }

  private presentFigure(): boolean {
    const acts = this.figureView.doAction();
    return this.figureView.doEffect() || acts;
  }

  private showDrawing(drawing: Drawing | undefined): void {
    this.isDrawn = drawing !== undefined;
    this.figureView.visible = !this.isDrawn;
    this.pictureImg.set(DRAWN).source = drawing && "picture" in drawing ? drawing.picture : "";
    this.skeleton?.dispose();
    this.skeleton = undefined;
    if (!drawing || !("skeleton" in drawing)) return;
    this.skeleton = new BonesDisplay(IconManager.getBonesByName(drawing.skeleton));
    this.addChild(this.skeleton.set({ x: SIZE.width / 2, y: GROUND, includeInLayout: false }));
  }
}

export const cardFigure = builder(CardFigure);
