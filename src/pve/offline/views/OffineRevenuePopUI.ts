import { IncomePop } from "./IncomePop";
import { type IncomeParts, offineRevenuePopSkin } from "./incomePops.skin";

/** The short way to the income and the sweeps, from the main screen. */
export class OffineRevenuePopUI extends IncomePop<IncomeParts> {
  constructor() {
    super("OffineRevenuePopUI", offineRevenuePopSkin);
  }
}
