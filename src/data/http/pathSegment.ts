/** Whether an id may stand in a path, encoded. An empty one and the dots would name another path. */
export const isPathSegment = (id: string): boolean => id !== '' && id !== '.' && id !== '..';
