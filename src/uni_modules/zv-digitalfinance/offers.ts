/*
 * Ties each kind of offer to the address of its list, the screen of its detail and the card that
 * draws one entry. Code that handles offers can take an `OfferKind` and needn't know which kind it
 * has.
 */
import type { Component } from 'vue'
import { digitalFinanceApi } from './api'
import DigitalEnsureFloor from './components/digital-ensure-floor.vue'
import DigitalInsureFloor from './components/digital-insure-floor.vue'
import DigitalLoansFloor from './components/digital-loans-floor.vue'
import InstitutionCard from './components/institution-card.vue'

export interface OfferKind {
  /** Answers them page by page. */
  list: string
  /** The screen of one of them. */
  detail: string
  /** Takes one as its `value`. */
  card: Component
}

/**
 * Details built on this must stay free of a query, since `floorJump` appends `?id=` to them.
 */
const digital = '/uni_modules/zv-digitalfinance/pages/digital'

export const loans: OfferKind = {
  list: digitalFinanceApi.getLoansList,
  detail: `${digital}/loans/loansDetail`,
  card: DigitalLoansFloor,
}

export const guarantees: OfferKind = {
  list: digitalFinanceApi.getNewEnsureList,
  detail: `${digital}/ensure/ensureDetail`,
  card: DigitalEnsureFloor,
}

export const insurance: OfferKind = {
  list: digitalFinanceApi.getInsureList,
  detail: `${digital}/insure/insureDetail`,
  card: DigitalInsureFloor,
}

export const institutions: OfferKind = {
  list: digitalFinanceApi.getOrganList,
  detail: `${digital}/organ/organDetail`,
  card: InstitutionCard,
}
