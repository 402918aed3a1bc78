/*
 * Makes the balls of both rings: plain ones that show a picture, and lively ones that add a name,
 * a step, a dot and a tap. Setting uptemp keeps the row and draws it at once. A lively ball also
 * draws itself again when the microcosms, the goods or the fairies change, with the row it was
 * last given. Its two classes differ in the skin, in where the step is read and in which check
 * lights the dot.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { UIConst } from "@/core/ui/UIConst";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { Component, group, image, type PartsOf, type RectangleLike, skin } from "@/engine";
import { outlinedText, pill, redDot } from "@/widgets/theme";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";
import { growthIcons } from "../growthArt";
import { growthChecks } from "../redPoints";
import { FindFairyMicroCosmUpPop } from "./FindFairyMicroCosmUpPop";

/**
 * The HALF_BALL of 75 in ring.ts is half of this and does not follow it, so the two must be
 * changed together.
 */
export const SMALL_BALL = 150;
export const BIG_BALL = 180;
const PLATE_WIDTH = 112;
/** The share of a picture that the ball itself takes. Its halo lies over the names of other balls. */
const BODY = 0.72;

/**
 * The square in the middle of the picture that takes taps: for 150 it is 108 wide and begins 21
 * from each edge. A tap on the halo outside it does not hit this picture.
 */
function bodyOf(size: number): RectangleLike {
  const [side, edge] = [BODY * size, ((1 - BODY) / 2) * size];
  return { x: edge, y: edge, width: side, height: side };
}

const ballSkin = (name: string, size: number, plateBottom = 0) =>
  skin(name, () => {
    const ballImg = image({ width: size, height: size, hitArea: bodyOf(size) });
    const nameLab = outlinedText({ wordWrap: false });
    const plate = pill({ horizontalCenter: 0, bottom: plateBottom, minWidth: PLATE_WIDTH, justify: "center" }, nameLab);
    // The dot keeps its place relative to the ball: at 150 it lies 27 from the right and 18 from
    // the top.
    const dot = redDot({ right: size * 0.18, top: size * 0.12 });
    // CosmRing zooms this inner group for depth, while the root keeps its size and carries the
    // position.
    const infoGroup = group({ width: size, height: size }, ballImg, plate, dot);
    return {
      root: group({ width: size, height: size }, infoGroup),
      parts: { ballImg, nameLab, plate, dot, infoGroup },
    };
  });

const skins = {
  small: ballSkin("FindFairyMicroCosmItem", SMALL_BALL),
  centre: ballSkin("FindFairyMicroCosmItem2", BIG_BALL, BIG_BALL / 6),
  plainSmall: ballSkin("FindFairyMicroCosmItem3", SMALL_BALL),
  plainBig: ballSkin("FindFairyMicroCosmItem4", BIG_BALL),
};

type BallParts = PartsOf<(typeof skins)["small"]>;

/** The ball of a microcosm, without words. */
abstract class CosmBall extends Component<BallParts> {
  private _uptemp: UpgradeTemp | undefined;

  get uptemp(): UpgradeTemp | undefined {
    return this._uptemp;
  }

  /**
   * Undefined clears the row but leaves the last picture standing, as nothing is drawn for it.
   */
  set uptemp(row: UpgradeTemp | undefined) {
    this._uptemp = row;
    if (row) this.draw(row);
  }

  protected draw({ masType, sonType }: UpgradeTemp): void {
    this.parts.ballImg.source = growthIcons.getMicroCosmBall(masType, sonType);
    // LivelyBall shows these two again after this method; on a plain ball they stay hidden.
    this.parts.plate.visible = this.parts.dot.visible = false;
  }
}

export class FindFairyMicroCosmItem3 extends CosmBall {
  constructor() {
    super(skins.plainSmall);
  }
}

export class FindFairyMicroCosmItem4 extends CosmBall {
  constructor() {
    super(skins.plainBig);
  }
}

/** A ball of the page, with its name and step. A tap opens its forge. */
abstract class LivelyBall extends CosmBall {
  constructor(skin: (typeof skins)["small"]) {
    super(skin);
    listenWhileAlive(this, [GEvent.FIND_FAIRY_MICRO_COSM, GEvent.GOODS_UPDATE, GEvent.FIND_FAIRY], () => {
      // An event may come before the ring has handed out its rows; then there is nothing to draw.
      if (this.uptemp) this.draw(this.uptemp);
    });
    this.on("tap", () => {
      // The forge opens whether or not the dot is lit; it takes a row and the leave of
      // ensureGained.
      if (!this.uptemp || !ensureGained(Fairy.MicroCosms)) return;
      App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyMicroCosmUpPop, null, this.uptemp);
    });
  }

  protected abstract stepOf(row: UpgradeTemp): number;
  protected abstract canRise(row: UpgradeTemp): boolean;

  protected override draw(row: UpgradeTemp): void {
    // This must come first, because it hides the plate and the dot that are set below.
    super.draw(row);
    const { ballImg, nameLab, plate, dot } = this.parts;
    const step = this.stepOf(row);
    nameLab.text = `${row.name} ${Language.getString("public105", step)}`;
    plate.visible = true;
    dot.visible = this.canRise(row);
    // A microcosm at step 0 is darkened. The mask must be taken off in the other case, since the
    // same ball is drawn again after it has risen.
    if (step === 0) GlobalUtils.setDarkMask(ballImg);
    else GlobalUtils.deleteMask(ballImg);
  }
}

export class FindFairyMicroCosmItem extends LivelyBall {
  constructor() {
    super(skins.small);
  }

  protected override stepOf({ sonType }: UpgradeTemp): number {
    return App.ff.getMicroCosmStepBySub(sonType);
  }

  protected override canRise(row: UpgradeTemp): boolean {
    return growthChecks.checkOneMicroCosmRp(row);
  }
}

/** The big microcosm in the middle. */
export class FindFairyMicroCosmItem2 extends LivelyBall {
  constructor() {
    super(skins.centre);
  }

  protected override stepOf(): number {
    return App.ff.getMicroCosmBigStep();
  }

  protected override canRise(): boolean {
    // This check takes no row, as there is just one big microcosm.
    return growthChecks.checkBigMicroCosmRp();
  }
}
