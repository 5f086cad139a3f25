/*
 * Spanish text for a pet expense log: a monthly heading, six category labels, empty and load-error
 * states, and a prepared chat message.
 */
import type { Texts } from '../texts';

/**
 * The launchMsg text speaks as the user, not the app: with name as Michi it reads "Ayúdame a
 * anotar un gasto de Michi". Keep the first person when editing it.
 */
export const qebBillMessages: Texts = {
  'qeb.bill.title': 'Registro de gastos',
  'qeb.bill.add': 'Pedir al mayordomo',
  'qeb.bill.empty':
    'Todavía no hay gastos: dile a tu mayordomo “anota 200 de comida para gato” y aquí se suman los gastos del mes.',
  'qeb.bill.hero.month': 'Este mes',
  'qeb.bill.cat.food': 'Comida',
  'qeb.bill.cat.medical': 'Veterinario',
  'qeb.bill.cat.grooming': 'Aseo',
  'qeb.bill.cat.supplies': 'Artículos',
  'qeb.bill.cat.insurance': 'Seguro',
  'qeb.bill.cat.other': 'Otros',
  'qeb.bill.loadErr':
    'Los gastos no se pueden cargar en este momento: volverán cuando se recupere la conexión.',
  'qeb.bill.launchMsg': 'Ayúdame a anotar un gasto de {name}',
};
