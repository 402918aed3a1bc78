import { testTime } from "../log/testTime";
import { RedPointQueueUtil } from "./RedPointQueueUtil";

export const DescriptorUtil = {
  /**
   * Wraps a costly handler: any number of calls make it run once, a moment later, unless its view is gone by then.
   *
   * ```ts
   * private readonly updateDots = DescriptorUtil.delayRedPoint(this, this.showDots);
   * ```
   */
  delayRedPoint(receiver: object, handler: () => void): () => void {
    const request = (): void => RedPointQueueUtil.instance.addQueue(request, handler, receiver);
    return request;
  },

  testTime,
};
