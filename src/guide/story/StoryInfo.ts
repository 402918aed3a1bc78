import type { StoryNode } from "./StoryNode";

/** A cursor over the nodes of one story. */
export class StoryInfo {
  private index = 0;
  private current: StoryNode | undefined;

  constructor(
    readonly key: string,
    private readonly nodes: readonly StoryNode[],
  ) {}

  get playing(): boolean {
    return this.current !== undefined;
  }

  /** Nothing past the end. */
  next(): StoryNode | undefined {
    this.current = this.nodes[this.index++];
    return this.current;
  }
}
