/*
 * Spanish text for asking the user to approve a deletion, with a title for each tool, labels for
 * its parameters, a warning, the answers and the closing lines.
 */
import type { Texts } from '../texts';

/**
 * The part after title.tool is a tool identifier, underscores included, so it must match the
 * tool's name exactly and is never translated. Only the pet_profile_clear title takes {pet}. The
 * parameters name and pet share the label "Mascota", so either one reads the same to the user.
 */
export const qebApprovalMessages: Texts = {
  'brand.qeb.approval.ask': 'Quiero confirmar algo contigo',
  'brand.qeb.approval.title.tool.pet_profile_clear': 'Eliminar datos del perfil de {pet}',
  'brand.qeb.approval.title.tool.pet_voice_diary_clear': 'Eliminar una entrada del diario de voz',
  'brand.qeb.approval.title.tool.pet_care_reminder_clear': 'Eliminar un recordatorio de cuidados',
  'brand.qeb.approval.title.tool.pet_bill_record_clear': 'Eliminar un registro de gastos',
  'brand.qeb.approval.title.tool.pet_photo_clear': 'Eliminar una foto de la mascota',
  'brand.qeb.approval.param.name': 'Mascota',
  'brand.qeb.approval.param.pet': 'Mascota',
  'brand.qeb.approval.param.key': 'Dato que se eliminará',
  'brand.qeb.approval.consequence.danger': 'Una vez eliminado, no se puede recuperar.',
  'brand.qeb.approval.no': 'Ahora no',
  'brand.qeb.approval.edit': 'Probar de otra forma',
  'brand.qeb.approval.confirm.danger': 'Eliminar',
  'brand.qeb.approval.done.accepted': 'Listo, como dijiste',
  'brand.qeb.approval.done.declined': 'De acuerdo, esta vez lo dejo así',
};
