/*
 * Spanish text for the subscription page, covering the free plan, the paid upgrade and credit
 * packs.
 */
import type { Texts } from '../texts';

/**
 * The price and balance come in through {price} and {n}; plus.buy adds "/mes" itself, so the price
 * must not include the period. The amounts in pack.f3 are fixed text and are alternatives joined
 * by "o", not a sum, so they need a manual edit if credit costs change.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Suscripción',
  'pay.pageSub':
    'Los cuidados gratis alcanzan para casi todos los días. Premium cuida a tu mascota más de cerca.',
  'pay.freeStatus': 'Plan actual: Gratis · cuidados básicos cubiertos',
  'pay.plus.name': 'Mejora a Premium para un cuidado más inteligente',
  'pay.plus.buy': 'Mejorar a Premium · {price}/mes',
  'pay.plus.f1': 'Modelo avanzado más inteligente y análisis más preciso',
  'pay.plus.f2': 'Todas tus mascotas en un mismo lugar',
  'pay.plus.f3': 'Cuotas más amplias por día / mes / minuto',
  'pay.topup.buy': 'Comprar pack',
  'pay.credits.balance': 'Saldo actual: {n} créditos',
  'pay.pack.name': 'Packs de créditos',
  'pay.pack.per': '/ 100 créditos',
  'pay.pack.desc': 'Compra cuando quieras, paga solo lo que usas',
  'pay.pack.f1': 'Los créditos no vencen',
  'pay.pack.f2': 'Confirmas antes del cobro',
  'pay.pack.f3': '≈ 100 traducciones · o 16 análisis profundos · o 12 informes mensuales',
};
