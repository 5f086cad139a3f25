import { isRecord } from '@/data/http/jsonFields';
import type { FlatProps, PropValue } from '@/data/telemetry/eventDef';

/** What pages hand over as arguments: names, and flat records of texts, numbers and truth values. */

export const PAGE_EVENT_NAME = /^[a-z][a-z0-9_]{0,47}$/;

type Limits = { entries: number; textLength: number };

function isFlatValue(value: unknown, { textLength }: Limits): value is PropValue {
  if (typeof value === 'string') return value.length <= textLength;
  return typeof value === 'boolean' || (typeof value === 'number' && Number.isFinite(value));
}

/** Only what is taken counts towards the limit. */
export function readFlatValues(
  values: unknown,
  limits: Limits = { entries: Infinity, textLength: Infinity },
): FlatProps {
  if (!isRecord(values)) return {};
  const taken = Object.entries(values).filter((entry): entry is [string, PropValue] =>
    isFlatValue(entry[1], limits),
  );
  return Object.fromEntries(taken.slice(0, limits.entries));
}

/** Declares `textOf(value)` in the body of an interface: any argument as a text, empty when absent. */
export const TEXT_OF_JS = `function textOf(value){
  try{return value===undefined||value===null?'':String(value);}catch(e){return '';}
}`;

/** Declares `track(evt, values)` in the body of an interface: posts the call with what is flat in it. */
export const trackJs = (tag: string, field: 'props' | 'values'): string =>
  `${TEXT_OF_JS}
function track(evt,values){
  var flat={};
  try{for(var name in values){
    var value=values[name],type=typeof value;
    if(type==='string'||type==='number'||type==='boolean')flat[name]=value;
  }}catch(e){}
  tell({tag:'${tag}',op:'track',evt:textOf(evt),${field}:flat});
}`;
