import type { TaskTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The activity that each of the day's boxes takes, ascending. */
    DAILT_ACVALUE_LIST: number[];
    /** Day tasks show their dot elsewhere from this chapter on. */
    MARTIALART_CH: number;
    /** From this chapter on, the queue of activities no longer asks for attention. */
    QUEUE_HIDE_REDPOINT: number;
  }
}

/** The day's activity, and the target of the last box taken. */
export interface Activeness {
  acvalue: number;
  acbox: number;
}

const BOX_KIND = 2;

export const boxPreviewKey = (target: number): string => `${BOX_KIND}_${target}`;
export const boxGoods = (target: number): GoodsAmount[] => previewGoods(boxPreviewKey(target));

/** The activity that claiming a day task adds. */
export const activenessOf = (task: TaskTemp): number => task.p1 ?? 0;

/** The targets of the boxes that are reached and not yet taken. */
export function waitingBoxes({ acvalue, acbox }: Activeness): number[] {
  return StaticData.DAILT_ACVALUE_LIST.filter((target) => target > acbox && target <= acvalue);
}
