/*
 * A button of the top bar whose red dot follows shareDot.
 */
import { TopToolsBaseBtn } from "@/mainui/buttons/TopToolsBaseBtn";
import { shareDot } from "./redPoints";

export class TopToolsQQShareBtn extends TopToolsBaseBtn {
  protected override readonly description = { dot: shareDot };
}
