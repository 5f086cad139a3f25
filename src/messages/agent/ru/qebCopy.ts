import type { Texts } from '../texts';

export const qebCopy: Texts = {
  'login.title': 'Одна SMS — и ваш управляющий готов',
  'auth.inAppPill': 'ИИ-помощник, который понимает питомцев',
  'auth.headline': 'Nolvane у вас в кармане',
  'auth.copy':
    'Достаточно фото, голосового сообщения или вопроса. Nolvane оценивает тревожные симптомы, отвечает на вопросы о кормлении и поведении и сам ведёт записи.',
  'dispatch.shotDeniedSub':
    'Нет доступа к камере. Откройте «Настройки» › Nolvane › «Камера», разрешите доступ и вернитесь.',
  'level.emptyNewUserBody': 'Дайте Nolvane задачу и следите за её ходом здесь',
  'dovexMobile.newConv.greetTitle': 'Что сделать для вашего питомца?',
  'dovexMobile.newConv.greetSub1': 'Для начала хватит одной фразы',
  'dovexMobile.newConv.greetSub2': 'Остальное сделает управляющий',
  'dovexMobile.newConv.chip1': 'Проверь симптом у моего питомца',
  'dovexMobile.newConv.chip2': 'Переведи, что говорит мой питомец',
  'dovexMobile.newConv.chip3': 'Подготовь нас к визиту к ветеринару',
  'dovexMobile.newConv.hqName': 'Облачный управляющий',
  'dovexMobile.newConv.hint': 'Чат начнётся с вашего первого сообщения',
  'dovexMobile.newConv.cloudDegradeNotice': 'Ваш управляющий работает в облаке',
  'dovexMobile.sendWakeTimeout': 'Управляющий ещё готовится — подождите немного и отправьте снова',
  'dovexMobile.sendWakeStuck':
    'Управляющий не вышел на связь и может быть временно недоступен. Попробуйте позже.',
  'dovexMobile.targetPicker.title': 'Выберите управляющего',
  'dovexMobile.targetPicker.firstrunSub': 'Облачный управляющий всегда готов',
  'dovexMobile.targetPicker.hqFirstrunDesc':
    'Запуск за секунды · Без настройки · Работает в облаке',
  'conv.newThreadPlaceholder': 'Скажите что-нибудь управляющему…',
  'conv.inputPlaceholder': 'Скажите что-нибудь управляющему…',
  'dovexMobile.modelPicker.masked.best': 'Лучшая модель',
  'dovexMobile.modelPicker.masked.value': 'Умная и выгодная',
  'dovexMobile.modelPicker.masked.free': 'Бесплатная модель',
  'dovexMobile.modelPicker.locked': 'Повысьте план',
  'dovexMobile.modelPicker.desc.value': 'Умные ответы, которые бережно расходуют лимит',
  'dovexMobile.modelPicker.desc.free': 'Бесплатно, для повседневных вопросов',
  'dovexMobile.conv.modelUnknown': 'Бесплатная модель',
};
