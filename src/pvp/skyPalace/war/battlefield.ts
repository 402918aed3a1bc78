import type { XY } from "@/core/utils/GMath";

/** The red camp fights from below, the blue one from above. */
export const Camp = { Red: 1, Blue: 2 } as const;

export const otherCamp = (camp: number): number => (camp === Camp.Red ? Camp.Blue : Camp.Red);

export const WAR_MAP = 32_680;

export const FIELD = { width: 1024, height: 2304 };

/** Where each camp comes to life. */
export const BIRTHS: Readonly<Record<number, XY>> = {
  [Camp.Red]: { x: 512, y: 2070 },
  [Camp.Blue]: { x: 512, y: 380 },
};

export interface TowerPlace extends XY {
  /** Of its row in `bosstemp`. */
  id: number;
  nodeType: number;
  camp: number;
  /** The camp is lost with it. */
  isMain?: boolean;
}

export const TOWERS: readonly TowerPlace[] = [
  { id: WAR_MAP * 10 + 1, nodeType: 8810, camp: Camp.Red, x: 512, y: 1850, isMain: true },
  { id: WAR_MAP * 10 + 2, nodeType: 8811, camp: Camp.Red, x: 290, y: 1540 },
  { id: WAR_MAP * 10 + 3, nodeType: 8812, camp: Camp.Red, x: 734, y: 1540 },
  { id: WAR_MAP * 10 + 4, nodeType: 8820, camp: Camp.Blue, x: 512, y: 620, isMain: true },
  { id: WAR_MAP * 10 + 5, nodeType: 8821, camp: Camp.Blue, x: 290, y: 930 },
  { id: WAR_MAP * 10 + 6, nodeType: 8822, camp: Camp.Blue, x: 734, y: 930 },
];

/** 0 for what is no tower. */
export function campOfTower(nodeType: number): number {
  return TOWERS.find((tower) => tower.nodeType === nodeType)?.camp ?? 0;
}

export const isMainTower = (nodeType: number): boolean =>
  TOWERS.some((tower) => tower.nodeType === nodeType && tower.isMain);
