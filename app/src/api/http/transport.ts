import axios from "axios"

import { BuildEnv } from "@/platform/start/buildEnv"

const TIMEOUT = 20_000

/** Sends what goes to our own services. */
export const transport = axios.create({ timeout: TIMEOUT, withCredentials: true })

export const searchTransport = axios.create({ baseURL: BuildEnv.SEARCH_URL })

export const { isAxiosError } = axios
