import { App } from "@/core/App";

const suitsOf = (element: number) => App.godware.getSuitTempArr().filter(({ p1 }) => Number(p1) === element);

export const godWareChecks = {
  /** Whether a god ware of an element can wake or its suit can rise. */
  checkGodWareUSByType: (element: number): boolean => suitsOf(element).some((suit) => App.godware.dot(suit)),
  checkGodWareRed: (): boolean => App.godware.dot(),
};
