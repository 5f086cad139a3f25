/** A record whose tables are each made when they are first read. */
export function lazyTables<Tag extends string, Table>(
  makers: Readonly<Record<Tag, () => Table>>,
): Readonly<Record<Tag, Table>> {
  const tables = {} as Record<Tag, Table>;
  for (const tag of Object.keys(makers) as Tag[]) {
    Object.defineProperty(tables, tag, {
      enumerable: true,
      configurable: true,
      get() {
        const value = makers[tag]();
        Object.defineProperty(tables, tag, { enumerable: true, value });
        return value;
      },
    });
  }
  return tables;
}
