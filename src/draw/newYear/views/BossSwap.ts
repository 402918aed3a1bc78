import { Ease, Group, Tween } from "@/engine";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { YEAR_BEAST } from "../rules";

const HALF_MS = 500;
const SHRUNK = 0.5;
const SHAKE = { far: 10, ms: 45, times: 3 };

/** A place where one boss gives way to the next. */
export class BossSwap extends Group {
  private readonly stands = [new Group(), new Group()] as [Group, Group];
  private readonly figures = this.stands.map((stand) => this.addChild(stand).addChild(new FigureView()));
  private shown = 0;
  private isSwapping = false;

  constructor() {
    super();
    for (const figure of this.figures) figure.updatePart(YEAR_BEAST);
    this.finish();
  }

  get busy(): boolean {
    return this.isSwapping;
  }

  /**
   * The boss shrinks away, and the next one grows in his place. A swap that still runs is over at once.
   * @param arrives Called as the next one appears.
   */
  swapTo(arrives: () => void): void {
    this.finish();
    const leaving = this.stand;
    this.shown = 1 - this.shown;
    this.isSwapping = true;
    leaving.visible = true;
    Tween.get(leaving).to({ alpha: 0, scaleX: SHRUNK, scaleY: SHRUNK }, HALF_MS, Ease.quadIn);
    Tween.get(this.stand.set({ alpha: 0, scaleX: 0, scaleY: 0 }))
      .wait(HALF_MS)
      .call(arrives)
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, HALF_MS, Ease.backOut)
      .call(this.finish, this);
  }

  flinch(): void {
    if (this.isSwapping) return;
    const { stand } = this;
    Tween.removeTweens(stand.set({ shiftX: 0 }));
    const tween = Tween.get(stand);
    for (let turn = 0; turn < SHAKE.times; turn++) {
      tween.to({ shiftX: SHAKE.far }, SHAKE.ms).to({ shiftX: -SHAKE.far }, SHAKE.ms);
    }
    tween.to({ shiftX: 0 }, SHAKE.ms);
  }

  private get stand(): Group {
    return this.stands[this.shown] ?? this.stands[0];
  }

  private finish(): void {
    this.isSwapping = false;
    for (const stand of this.stands) {
      Tween.removeTweens(stand);
      stand.set({ visible: stand === this.stand, alpha: 1, scaleX: 1, scaleY: 1, shiftX: 0 });
    }
  }
}
