/*
 * Keeps one image for each star and picks its picture by comparing its index with the value. Each
 * setter ends in `#light`, so count, value and pictures can be set in any order.
 */
import { Group, Image, type Props, RowLayout } from "@/engine";
import { themeArt } from "./themeArt";

/** `maximum` stars in a row, of which the first `value` are lit. */
export class StarRow extends Group {
  override elastic = false;

  readonly #stars: Image[] = [];
  #pictures: readonly [lit: string, unlit: string] = [themeArt("star"), themeArt("star_empty")];
  #value = 0;

  constructor() {
    super();
    this.layout = new RowLayout({ gap: 2, justify: "center" });
  }

  get maximum(): number {
    return this.#stars.length;
  }

  set maximum(count: number) {
    // Going from 5 to 3 disposes the last two; going up, `splice` removes nothing and the loop
    // adds what is missing.
    for (const surplus of this.#stars.splice(count)) surplus.dispose();
    while (this.#stars.length < count) this.#stars.push(this.addChild(new Image()));
    this.#light();
  }

  get value(): number {
    return this.#value;
  }

  set value(lit: number) {
    this.#value = lit;
    this.#light();
  }

  /** The last of the lit stars. */
  get lastLit(): Image | undefined {
    // A value above the maximum gives the last star: 7 of 5 reads index 4. A value of 0 reads
    // index -1, which is undefined.
    return this.#stars[Math.min(this.#value, this.maximum) - 1];
  }

  /** In place of the theme's stars. */
  set pictures(pictures: readonly [lit: string, unlit: string]) {
    this.#pictures = pictures;
    this.#light();
  }

  #light(): void {
    const [lit, unlit] = this.#pictures;
    for (const [index, star] of this.#stars.entries()) {
      star.source = index < this.#value ? lit : unlit;
    }
  }
}

export function starRow(props?: Props<StarRow>): StarRow {
  // Assigning runs the setters, so `maximum` creates its stars here.
  return Object.assign(new StarRow(), props);
}
