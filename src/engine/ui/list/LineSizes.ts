/**
 * The sizes of a list's lines, of which only those seen so far are known; the rest are taken to be like the first.
 * Differences from that estimate are summed in a binary indexed tree, so no operation walks the whole list.
 */
export class LineSizes {
  private readonly differences: Float64Array;
  private readonly sums: Float64Array;

  constructor(
    readonly count: number,
    private readonly estimate: number,
    private readonly gap: number,
  ) {
    this.differences = new Float64Array(count);
    this.sums = new Float64Array(count + 1);
  }

  get total(): number {
    return Math.max(0, this.startOf(this.count) - this.gap);
  }

  sizeOf(line: number): number {
    return this.estimate + (this.differences[line] ?? 0);
  }

  setSize(line: number, size: number): void {
    const change = size - this.sizeOf(line);
    if (change === 0) return;
    this.differences[line] = size - this.estimate;
    for (let node = line + 1; node <= this.count; node += node & -node) {
      this.sums[node] = (this.sums[node] ?? 0) + change;
    }
  }

  startOf(line: number): number {
    let start = line * (this.estimate + this.gap);
    for (let node = line; node > 0; node -= node & -node) start += this.sums[node] ?? 0;
    return start;
  }

  /** The last line that starts at or before `position`. */
  lineAt(position: number): number {
    let low = 0;
    let high = this.count - 1;
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (this.startOf(middle) <= position) low = middle;
      else high = middle - 1;
    }
    return low;
  }

  /** A table for another number of lines that remembers the sizes seen so far. */
  resized(count: number): LineSizes {
    const next = new LineSizes(count, this.estimate, this.gap);
    for (let line = Math.min(count, this.count) - 1; line >= 0; line--) next.setSize(line, this.sizeOf(line));
    return next;
  }
}
