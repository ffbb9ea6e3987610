import { request, silent, toastMessage } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { AppThunk } from '../../../store/actions'
import type { ServerReply } from '../../../types'
import { toast } from '../../../utils/notices'

/** Asks for a one-time passcode. */
export interface PasscodeRequest {
  email: string
  phoneNumber: string
  fullName: string
  /** The account exists already. */
  oldUser?: boolean
}

export interface PasscodeReply {
  expirationDate: string
  /** 1: the passcode went to the phone, else to the e-mail address. */
  type: number
}

/** This reply names its text for the user `message`. */
type Reply = ServerReply & { message?: string }
const textOf = ({ message, msg }: Reply) => message ?? msg
const refused = (reply: Reply) => toastMessage({ msg: textOf(reply) })

/** Has a passcode sent; gives nothing when that failed, which the user has been told then. */
export const sendPasscode =
  ({
    email,
    phoneNumber,
    fullName,
    oldUser,
  }: PasscodeRequest): AppThunk<Promise<PasscodeReply | undefined>> =>
  async dispatch => {
    const { outcome, reply } = await dispatch(
      request('oneTimePasscode', {
        body: { phoneNumber, email, fullName, oldUser },
        ok: reply => {
          if (!reply.data?.expirationDate) throw new Error('There is no passcode in the reply')
          toast(textOf(reply))
        },
        end: refused,
        refused,
      }),
    )
    return outcome === 'ok' ? reply.data : undefined
  }

/** Whether the account has proven its phone number or its address; nothing when the server has not told. */
export const isProven: AppThunk<Promise<boolean | undefined>> = async dispatch => {
  const body = { id: AppSingleToken._id }
  const { outcome, reply } = await dispatch(request('userDetails', { body, loader: 'none', ...silent }))
  const { response } = reply
  return outcome === 'ok' && response ? !!(response.isPhoneVerify || response.isEmailVerify) : undefined
}
