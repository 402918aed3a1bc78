import { type DisplayObject, Group, Rectangle, Tween } from "@/engine";
import { solidity } from "./fadeCutRows";

const MS_PER_PIXEL = 36;

/** Things that drift past without end, behind a window of its size. They are too fast to be tapped. */
export class DriftingLine extends Group {
  private line: Group | undefined;

  /** @param axis Along which they drift, to the left or upwards. */
  constructor(
    private readonly axis: "x" | "y",
    private readonly span: { width: number; height: number },
    private readonly gap: number,
  ) {
    super();
    this.set({ ...span, touchEnabled: false, touchChildren: false });
    this.scrollRect = new Rectangle(0, 0, span.width, span.height);
  }

  /** @param make Draws them all. It is asked twice, as the last is followed by the first. */
  show(make: () => readonly DisplayObject[]): void {
    const { axis, gap } = this;
    const line = new Group();
    let length = this.place(line, make(), 0);
    this.line?.dispose();
    this.line = this.addChild(line);
    if (length <= this.span[axis === "x" ? "width" : "height"]) return;
    length += gap;
    this.place(line, make(), length);
    const end = axis === "x" ? { x: -length, y: 0 } : { x: 0, y: -length };
    Tween.get<Group>(line, { loop: true, onChange: () => this.fadeAtEdges(line) })
      .set({ x: 0, y: 0 })
      .to(end, length * MS_PER_PIXEL);
  }

  private fadeAtEdges(line: Group): void {
    const { axis, span } = this;
    const side = axis === "x" ? "width" : "height";
    const window = { start: -line[axis], length: span[side] };
    for (const item of line.children) item.alpha = solidity({ start: item[axis], length: item[side] }, window);
  }

  /** Gives where the last one ends. */
  private place(line: Group, items: readonly DisplayObject[], from: number): number {
    const { axis, gap } = this;
    let end = from - gap;
    for (const item of items) {
      line.addChild(item).set({ [axis]: end + gap });
      end += gap + (axis === "x" ? item.width : item.height);
    }
    return end;
  }
}
