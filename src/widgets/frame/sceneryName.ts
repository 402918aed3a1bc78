/** The picture behind a frame's page. Each is a file of its own, so that no sheet grows by it. */
export const sceneryName = (page: string): string => `scenery_${page}_jpg`;
