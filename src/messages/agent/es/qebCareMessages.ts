/*
 * Spanish text for pet care reminders, with separate templates for overdue, today, tomorrow and
 * completed items, plus a prepared chat message.
 */
import type { Texts } from '../texts';

/**
 * Placeholders differ by case: overdue and done.at take {date}, while today and tomorrow take
 * {time} because the word already names the day. The "Hechos: {n}" form puts the count after a
 * label, so 1 and 5 both read correctly without a plural variant.
 */
export const qebCareMessages: Texts = {
  'qeb.care.title': 'Recordatorios de cuidados',
  'qeb.care.add': 'Pedir al mayordomo',
  'qeb.care.empty':
    'Todavía no hay recordatorios. Menciónale a tu mayordomo las vacunas, la desparasitación o el baño, y él lleva la cuenta.',
  'qeb.care.due.overdue': 'Atrasado · {date}',
  'qeb.care.due.today': 'Hoy {time}',
  'qeb.care.due.tomorrow': 'Mañana {time}',
  'qeb.care.done.head': 'Hechos: {n}',
  'qeb.care.done.at': 'Hecho · {date}',
  'qeb.care.markDone': 'Marcar como hecho',
  'qeb.care.err': 'No se pudo marcar como hecho: inténtalo de nuevo',
  'qeb.care.loadErr':
    'Los recordatorios no se pueden cargar en este momento: volverán cuando se recupere la conexión.',
  'qeb.care.launchMsg': 'Ayúdame a crear un recordatorio de cuidados para {name}',
};
