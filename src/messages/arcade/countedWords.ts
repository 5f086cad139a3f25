/**
 * The words that stand after a number in the texts of a language, and what they become: after one, and where
 * the language tells them apart, after a few. Languages without such forms are absent.
 */
type Forms = readonly [one: string, few?: string];

export const countedWords: Readonly<Partial<Record<string, Readonly<Record<string, Forms>>>>> = {
  en: { Gems: ['Gem'], coins: ['coin'], days: ['day'], messages: ['message'] },
  de: { Juwelen: ['Juwel'], Tagen: ['Tag'] },
  es: { días: ['día'], gemas: ['gema'], monedas: ['moneda'] },
  fr: { gemmes: ['gemme'], jours: ['jour'], pièces: ['pièce'] },
  'pt-BR': { dias: ['dia'], gemas: ['gema'], moedas: ['moeda'] },
  ru: { кристаллов: ['кристалл', 'кристалла'] },
};
