import type { Texts } from '../texts';

export const arrival: Texts = {
  'misc.dovexMobile.arrival.eyebrow': 'Вы меняете',
  'misc.dovexMobile.arrival.wishLabel': 'Что вы написали',
  'misc.dovexMobile.arrival.nextTitle': 'Что будет дальше',
  'misc.dovexMobile.arrival.step1': 'Разберём вашу фразу',
  'misc.dovexMobile.arrival.step2': 'По-настоящему изменим код',
  'misc.dovexMobile.arrival.step3': 'Дадим новую ссылку, в которую можно играть',
  'misc.dovexMobile.arrival.step3Note': 'обычно несколько минут',
  'misc.dovexMobile.arrival.whyTitle': 'После входа',
  'misc.dovexMobile.arrival.why1': 'Сообщим, когда будет готово',
  'misc.dovexMobile.arrival.why2': 'Всё созданное принадлежит вам',
  'misc.dovexMobile.arrival.why3': 'Получите ссылку, чтобы отправить друзьям',
  'misc.dovexMobile.arrival.waitNote':
    'Вносим ваши изменения — обычно несколько минут, потом сразу можно играть.',
};
