import { Container, Ease, Tween } from "@/engine";

interface Point {
  x: number;
  y: number;
}

export interface ChargePath {
  home: Point;
  /** Where it meets the other side, and where it strikes it alone. */
  clash: Point;
  strike: Point;
  /** What the way home bends towards. */
  bend: Point;
}

export const CLASH_MS = 600;
export const STRIKE_MS = 800;
export const HOME_MS = 800;

/** One side of the scene, which charges at the other and comes back in an arc. */
export class ChargingGroup extends Container {
  constructor(private readonly path: ChargePath) {
    super();
    this.set(path.home);
  }

  /** Calls back on arrival. */
  charge(isAlone: boolean, arrived: () => void): void {
    const { strike, clash } = this.path;
    Tween.get<ChargingGroup>(this)
      .to(isAlone ? strike : clash, isAlone ? STRIKE_MS : CLASH_MS, Ease.backIn)
      .call(() => {
        arrived();
        this.comeHome();
      });
  }

  private comeHome(): void {
    const { home, bend } = this.path;
    const from = { x: this.x, y: this.y };
    const way = { share: 0 };
    const onChange = () => {
      const { share } = way;
      const [a, b, c] = [(1 - share) ** 2, 2 * share * (1 - share), share ** 2];
      this.set({ x: a * from.x + b * bend.x + c * home.x, y: a * from.y + b * bend.y + c * home.y });
    };
    const tween = Tween.get(way, { onChange }).to({ share: 1 }, HOME_MS);
    this.own(() => tween.stop());
  }
}
