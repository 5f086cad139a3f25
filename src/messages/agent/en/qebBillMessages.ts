/*
 * Supplies the English wording for a pet spending log, including the category names and the load
 * error.
 */
import type { Texts } from '../texts';

/**
 * `launchMsg` is phrased as the user speaking to the butler; with Luna as `{name}` it reads "Help
 * me log an expense for Luna".
 */
export const qebBillMessages: Texts = {
  'qeb.bill.title': 'Spending log',
  'qeb.bill.add': 'Ask the butler',
  'qeb.bill.empty':
    'No bills yet — tell your butler “log 200 for cat food” and monthly spending adds up here.',
  'qeb.bill.hero.month': 'This month',
  'qeb.bill.cat.food': 'Food',
  'qeb.bill.cat.medical': 'Medical',
  'qeb.bill.cat.grooming': 'Grooming',
  'qeb.bill.cat.supplies': 'Supplies',
  'qeb.bill.cat.insurance': 'Insurance',
  'qeb.bill.cat.other': 'Other',
  'qeb.bill.loadErr': "Spending can't load right now — it'll be back once the connection recovers.",
  'qeb.bill.launchMsg': 'Help me log an expense for {name}',
};
