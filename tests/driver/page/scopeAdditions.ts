/**
 * Gathers the modules that match the pattern, loaded along with this one.
 */
export const additions = Object.values(import.meta.glob<object>("/tests/**/*.scope.ts", { eager: true }));
