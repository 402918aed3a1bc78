import { StaticData } from "@/core/config/StaticData";

type Place = readonly [x: number, y: number];

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The weapons that are put on display elsewhere than the others. */
    FIGURE_WEAPON_POS?: Readonly<Record<string, { x: number; y: number }>>;
  }
}

const WEAPON = 210001;
const USUAL_WEAPON_PLACE = { x: 370, y: 350 };

const PLACES: Partial<Record<number, Place>> = {
  210002: [220, 420],
  210003: [250, 500],
  210004: [320, 360],
  210005: [250, 260],
  210006: [270, 350],
  210007: [250, 350],
  210008: [260, 360],
  210009: [260, 410],
  210011: [260, 360],
  210012: [280, 510],
  210013: [200, 380],
  210014: [304, 280],
  210015: [215, 430],
  210016: [275, 250],
  210017: [260, 390],
  210018: [250, 400],
  210019: [210, 540],
  210020: [260, 300],
  210021: [260, 390],
  210022: [290, 300],
  210023: [270, 270],
};

/** Where an appearance ("avatar code,model,…") stands on a full screen. The offsets do not move a weapon. */
export function getAvatarPos(part: string, dx = 0, dy = 0, weaponKey = ""): { x: number; y: number } | undefined {
  const code = Number.parseInt(part, 10);
  if (code === WEAPON) return { ...(StaticData.FIGURE_WEAPON_POS?.[weaponKey] ?? USUAL_WEAPON_PLACE) };
  const place = PLACES[code];
  return place && { x: place[0] + dx, y: place[1] + dy };
}
