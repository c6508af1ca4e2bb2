import { BuildEnv } from "../start/buildEnv"

export const startPayments = async () => {}

export const forgetPaymentCustomer = async () => {}

export const handleURLCallback = async (link: string) =>
  link.startsWith(`${BuildEnv.APP_SCHEME}://payment`)
