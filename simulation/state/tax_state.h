// What the founder owes the tax office, and what it may still find.
#pragma once

#include "simulation/state/records.h"
#include "simulation/state/run_record.h"

#include <optional>
#include <vector>

namespace quorvane {

struct TaxState {
    // Absent means that no bill is due, which differs from a bill of 0.
    std::optional<TaxBill> tax_due;
    double tax_heat = 0;
    std::vector<OpenTax> _tax_open;
    double _taxable_personal = 0;
    double _taxable_gains = 0;
    std::optional<TaxSettlement> _last_tax;
    std::optional<Audit> pending_audit;
};
template <class Fields> void fields(Fields& f, TaxState& s) {
    // The wrappers refer to the optionals in `s`, so loading through them fills the state itself.
    // An absent record is written as {}, and reading {} clears whatever was there before.
    MaybeEmpty<TaxBill> due{s.tax_due};
    MaybeEmpty<TaxSettlement> settled{s._last_tax};
    MaybeEmpty<Audit> audit{s.pending_audit};
    f("tax_due", due);
    f("tax_heat", s.tax_heat);
    f("tax_open", s._tax_open);
    f("taxable_personal", s._taxable_personal);
    f("taxable_gains", s._taxable_gains);
    f("last_tax", settled);
    f("pending_audit", audit);
}

} // namespace quorvane
