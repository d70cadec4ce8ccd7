#pragma once

#include "base/enums/Enum.h"

// Why a purchase has failed. Reports contain these names.
ENUM(
    StoreFailureReason, PurchasingUnavailable = 0, ExistingPurchasePending = 1, ProductUnavailable = 2,
    SignatureInvalid = 3, UserCancelled = 4, PaymentDeclined = 5, DuplicateTransaction = 6, Unknown = 7)
