// What comes by itself is tested with pages that do nothing. Tabs are the real ones. The weak declarations in
// ui/kit/pages.h stay out of this file, for these here to win over the real ones.
#include "scene.h"

namespace quorvane {

Page* make_setup_screen(Shell& shell) { return make<Witness>(shell, PageKind::Setup); }
Page* make_end_screen(Shell& shell) { return make<Witness>(shell, PageKind::End); }
Page* make_event_screen(Shell& shell, std::string_view event) {
    Witness* page = make<Witness>(shell, PageKind::Event);
    page->set_name(std::string(event));
    return page;
}
Page* make_tax_screen(Shell& shell) { return make<Witness>(shell, PageKind::Tax); }
Page* make_audit_screen(Shell& shell) { return make<Witness>(shell, PageKind::Audit); }
Page* make_crisis_screen(Shell& shell) { return make<Witness>(shell, PageKind::Crisis); }
Page* make_milestone_screen(Shell& shell, std::string_view trophy) {
    Witness* page = make<Witness>(shell);
    page->set_name(std::string(trophy));
    return page;
}
Page* make_recap_screen(Shell& shell, const Yearbook&) {
    Witness* page = make<Witness>(shell);
    page->set_name("recap");
    return page;
}
Control* make_tutorial(Shell&, bool replay) { return make<Label>(replay ? "replay" : "first time"); }

} // namespace quorvane
