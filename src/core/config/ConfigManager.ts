import { Registry } from "@/core/features/Registry";
import { vyr } from "@/core/log/vyr";
import { usable } from "@/core/utils/basics";
import { singleton } from "@/core/utils/singleton";
import { ConfigConst, type ConfigName, type ConfigValues } from "./ConfigConst";
import { type RawConfigValue, TemplateManager } from "./TemplateManager";

interface Definition {
  parse(raw: RawConfigValue): unknown;
  /** Stands in when the configuration table has no value. */
  fallback?: RawConfigValue;
}

/** The configuration values, each parsed on first request and then kept. */
export class ConfigManager {
  private readonly definitions = new Registry<string, Definition>("configuration parsers");
  private readonly cache = new Map<string, unknown>();

  static get instance(): ConfigManager {
    return singleton(ConfigManager);
  }

  define<Name extends ConfigName>(
    name: Name,
    parse: (raw: RawConfigValue) => ConfigValues[Name],
    fallback?: RawConfigValue,
  ): void {
    this.definitions.register(name, { parse, fallback });
  }

  /** A name may also be built at run time, in any letter case. */
  getDataByName<Name extends ConfigName>(name: Name): ConfigValues[Name] | undefined;
  getDataByName(name: string): unknown;
  getDataByName(name: string): unknown {
    const key = name.toUpperCase();
    if (this.cache.has(key)) return this.cache.get(key);

    const definition = this.definitions.get(key);
    const raw = [TemplateManager.getConfigValue(key), definition?.fallback].find(usable);
    if (raw === undefined) return vyr.warn(`未找到config配置且没有默认值!!!configName:${name}`);
    if (!definition) return vyr.warn(`未找到对应的config解析方法!!!configName:${name}`);

    if (ConfigConst.DELETE_CONFIG) TemplateManager.deleteConfigByName(key);
    this.cache.set(key, definition.parse(raw));
    return this.cache.get(key);
  }

  /** Takes values that replace those the game started with. */
  override(values: Readonly<Record<string, RawConfigValue>>): void {
    for (const [name, value] of Object.entries(values)) {
      TemplateManager.setConfigValue(name, value);
      this.cache.delete(name.toUpperCase());
    }
  }

  clearCache(): void {
    this.cache.clear();
  }
}
