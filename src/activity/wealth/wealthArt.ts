/** The wealth god's pool, by how full it is. */
export const getFunny10193Icon = (stage: number): string => `wealthgift_json.wg_pool_${stage}_png`;
