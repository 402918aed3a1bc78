import { NoviceRoute } from "./NoviceRoute";

/** A guide that another may follow, which its `gparam` names, also when its screen is closed early. */
export abstract class ContinuedRoute extends NoviceRoute {
  protected override arrive(): void {
    this.handOver(Number(this.gparam ?? 0));
  }

  protected override breakOff(): void {
    this.arrive();
  }
}
