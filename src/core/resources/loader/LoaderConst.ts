/**
 * Decides whether a request joins the front or the back of the loader's queue.
 */
export const LoaderConst = { PRIORITY_DEFAULT: 0, PRIORITY_HIGHT: 1 } as const;

export type LoaderPriority = (typeof LoaderConst)[keyof typeof LoaderConst];
