import { numberGroupsOf } from "@/advance/shared/rules/upgradeRows";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sequence, sumOf } from "@/core/utils/lists";
import { inPercent } from "@/core/utils/shares";

/** A place in the expedition is one number: the area, the floor and the line, all from 1. */
const PER_AREA = 1_000_000;
const PER_FLOOR = 1_000;

/** The areas of the expedition, in the privilege table: `tempName` is the name, `p1` the number of floors. */
export const EXPEDITION_AREAS = 157;

export const positionOf = (area: number, floor: number, line: number): number =>
  area * PER_AREA + floor * PER_FLOOR + line;

export const getDivineStype = (position: number): number => Math.floor(position / PER_AREA);
export const getDivineStep = (position: number): number => Math.floor((position % PER_AREA) / PER_FLOOR);
export const getDivineLine = (position: number): number => position % PER_FLOOR;

export const FIRST_POSITION = positionOf(1, 1, 1);

export const expeditionAreas = (): readonly PrivilegeTemp[] =>
  PrivilegeTempCate.instance.getMasTypeTempByMas(EXPEDITION_AREAS) ?? [];

export const getDexpModeByIndex = (position: number): PrivilegeTemp | undefined =>
  expeditionAreas().find(({ sonType }) => sonType === getDivineStype(position));

/** The lines of a floor from the lowest up, each with its events. */
export const floorLines = (area: number, floor: number): number[][] =>
  numberGroupsOf(TemplateManager.getConfigText(`DIVINE_EXPEDITION${area}_${floor}`));

export const eventsAt = (position: number): number[] =>
  floorLines(getDivineStype(position), getDivineStep(position))[getDivineLine(position) - 1] ?? [];

const floorsOf = ({ p1 }: PrivilegeTemp): number[] => sequence(Number(p1), 1);

/** Every line, in the order in which the band passes them. */
export const allPositions = (): number[] =>
  expeditionAreas().flatMap((area) =>
    floorsOf(area).flatMap((floor) =>
      floorLines(area.sonType, floor).map((_events, index) => positionOf(area.sonType, floor, index + 1)),
    ),
  );

/** The line after this one; nothing after the last. */
export const nextPosition = (position: number): number | undefined => allPositions().find((next) => next > position);

/** In per cent, by the number of lines that are passed on each floor. */
export function progressIn(area: PrivilegeTemp, passed: (floor: number, lines: readonly number[][]) => number): number {
  const floors = floorsOf(area).map((floor) => ({ floor, lines: floorLines(area.sonType, floor) }));
  const total = sumOf(floors, ({ lines }) => lines.length);
  const done = sumOf(floors, ({ floor, lines }) => passed(floor, lines));
  return Math.floor(inPercent(done, total));
}

/** How much of its area a position stands for, its own line included. */
export function getDexpProByIndex(position: number): number {
  const area = getDexpModeByIndex(position);
  const reached = getDivineStep(position);
  if (!area) return 0;
  return progressIn(area, (floor, { length }) => {
    if (floor === reached) return getDivineLine(position);
    return floor < reached ? length : 0;
  });
}

export const lastPositionOf = (area: number): number =>
  allPositions().findLast((position) => getDivineStype(position) === area) ?? 0;
