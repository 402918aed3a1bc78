/*
 * Turns values into one line, keeps and prints it, and passes warnings and errors on to the
 * callbacks in `GConfig`. Lines below the configured level are neither kept nor passed on.
 */
import { GConfig } from "../GConfig";

export const LogLevel = { log: 0, warn: 1, error: 2 } as const;

const KEPT_LINES = 1000;
const $logList: string[] = [];

function describe(value: unknown): string {
  if (value instanceof Error) return value.stack ?? String(value);
  if (typeof value !== "object") return String(value);
  // An object that refers to itself makes `stringify` throw.
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
}

function write(level: keyof typeof LogLevel, values: unknown[], report?: (line: string) => void): void {
  if (LogLevel[level] < GConfig.LOG_LEVEL) return;
  const line = values.map(describe).join(" ");
  $logList.push(`[${level}] ${line}`);
  if ($logList.length > KEPT_LINES) $logList.shift();
  console[level](line);
  report?.(line);
}

/** The logger. It keeps its latest lines in `$logList` for `GLog.save`. */
export const vyr = {
  $logList,
  log: (...values: unknown[]): void => write("log", values),
  // The callback is looked up at each call, so one that is set later still takes effect.
  warn: (...values: unknown[]): void => write("warn", values, GConfig.WARN_CALL),
  error: (...values: unknown[]): void => write("error", values, GConfig.ERROR_CALL),
};
