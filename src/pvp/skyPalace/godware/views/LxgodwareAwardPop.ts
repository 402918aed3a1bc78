import { PreviewFrame } from "@/widgets/tips/PreviewFrame";

/** What a seat brings to whoever wins it, and to those who bow before him. */
export class LxgodwareAwardPop extends PreviewFrame {
  constructor() {
    super("LxgodwareAwardPop", "lxsq02", "lxsq01");
  }
}
