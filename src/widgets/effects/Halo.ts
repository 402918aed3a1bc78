import { Group } from "@/engine";
import { builder } from "../builder";

/** A point for light that reaches over the neighbours, and leaves them their touches. */
export class Halo extends Group {
  constructor() {
    super();
    this.set({ width: 0, height: 0 });
  }

  protected override findHit(): null {
    return null;
  }
}

export const halo = builder(Halo);
