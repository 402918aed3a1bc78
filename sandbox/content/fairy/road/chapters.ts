/** The chapters at which the road, and what grows with it, open. */
export const ROAD_CHAPTER = 45;
export const BODY_SKILL_CHAPTER = 49;
