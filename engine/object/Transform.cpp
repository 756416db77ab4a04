/*
 * Turns values set against the parent into a local position, a size and a world matrix, worked out
 * only when asked for. Setters store a value and call changed(), which marks the cache here and
 * below as outdated. Getters go through update(), which refreshes the ancestors first, since each
 * matrix and rect size builds on the parent's. Rects also count their changes on the nearest sheet
 * and, where size is concerned, on the parent.
 */
#include "engine/object/Transform.h"

#include "engine/object/Object.h"

namespace engine {

const Transform* Transform::parent() const { return owner_.parent_ ? &owner_.parent_->transform() : nullptr; }

void Transform::changed() {
    // Comes before the early return in outdate(), so a second change gives the sheet a new number
    // even if nothing was read in between.
    if (isRect_) stirred();
    outdate();
}

void Transform::outdate() {
    // All below a marked transform is marked already, so several changes in a row cost one walk
    // down the tree.
    if (changed_) return;
    changed_ = true;
    for (Object* child : owner_.children_) child->transform_.outdate();
}

void Transform::stirred() {
    // One counter serves all sheets, so two sheets never get the same number.
    static uint64_t allStirs = 0;
    Transform* sheet = this;
    while (!sheet->isSheet_ && sheet->owner_.parent_) sheet = &sheet->owner_.parent_->transform_;
    sheet->stirs_ = ++allStirs;
}

void Transform::resized() {
    if (owner_.parent_) owner_.parent_->transform_.childChanges_++;
}

/// Where the pivot stands when the anchored position is zero, in the parent's units.
Vec3 Transform::anchorPoint(Vec2 parentSize, Vec2 parentPivot) const {
    // With both anchors at 1, a parent 200 wide and its pivot at 0.5, this gives (1 - 0.5) * 200 =
    // 100, the parent's right edge.
    Vec2 anchor = anchorMin_ + (anchorMax_ - anchorMin_) * pivot_;
    return (anchor - parentPivot) * parentSize;
}

void Transform::update() const {
    if (!changed_) return;
    const Transform* above = parent();
    if (above) above->update();
    local_ = anchored_;
    if (isRect_) {
        Vec2 around = above && above->isRect_ ? above->size_ : Vec2{};
        // Anchors from 0 to 1 in a parent 200 wide with a delta of -20 give 180. Without a rect
        // above, the size is the delta alone.
        size_ = (anchorMax_ - anchorMin_) * around + sizeDelta_;
        if (above && above->isRect_) local_ += anchorPoint(around, above->pivot_);
    }
    Mat4 own = Mat4::pose(local_, rotation_, scale_);
    matrix_ = above ? above->matrix_ * own : own;
    changed_ = false;
}

const Mat4& Transform::matrix() const {
    update();
    return matrix_;
}

Mat4 Transform::matrixWithin(const Object& above) const {
    Mat4 matrix;
    // Leaves out the pose of `above` itself. If that is not an ancestor, the walk goes on to the
    // top and gives the whole world matrix.
    for (const Transform* at = this; at && &at->owner_ != &above; at = at->parent())
        matrix = Mat4::pose(at->localPosition(), at->rotation_, at->scale_) * matrix;
    return matrix;
}

Vec3 Transform::localPosition() const {
    update();
    return local_;
}

void Transform::setLocalPosition(Vec3 position) {
    if (isRect_) {
        // The difference between local_ and anchored_ is the anchor point, so local_ must be fresh
        // before the wanted position can be turned into an anchored one.
        update();
        position = anchored_ + (position - local_);
    }
    setPlace(position);
}

void Transform::setPlace(Vec3 place) {
    if (place == anchored_) return;
    anchored_ = place;
    changed();
}

void Transform::setLocalRotation(Quat rotation) {
    if (rotation == rotation_) return;
    rotation_ = rotation;
    changed();
}

void Transform::setLocalScale(Vec3 scale) {
    if (scale == scale_) return;
    scale_ = scale;
    changed();
}

void Transform::reset() {
    setLocalScale({1, 1, 1});
    setLocalRotation({});
    setLocalPosition({});
}

void Transform::setPosition(Vec3 position) {
    const Transform* above = parent();
    setLocalPosition(above ? above->toLocal(position) : position);
}

Quat Transform::rotation() const {
    const Transform* above = parent();
    return above ? above->rotation() * rotation_ : rotation_;
}

void Transform::setRotation(Quat rotation) {
    const Transform* above = parent();
    // Solves parent * local = wanted for the local rotation.
    setLocalRotation(above ? above->rotation().inverse() * rotation : rotation);
}

Vec3 Transform::scale() const {
    const Mat4& m = matrix();
    // Lengths have no sign, so a mirrored axis comes out positive.
    return {length(m.direction({1, 0, 0})), length(m.direction({0, 1, 0})), length(m.direction({0, 0, 1}))};
}

void Transform::setPose(Vec3 position, Quat rotation) {
    setPosition(position);
    setRotation(rotation);
}

void Transform::makeRect() {
    if (isRect_) return;
    isRect_ = true;
    changed();
    for (Object* child : owner_.children_) child->transform_.makeRect();
}

void Transform::setAnchors(Vec2 min, Vec2 max) {
    if (min == anchorMin_ && max == anchorMax_) return;
    anchorMin_ = min;
    anchorMax_ = max;
    changed();
    resized();
}

void Transform::setPivot(Vec2 pivot) {
    if (pivot == pivot_) return;
    pivot_ = pivot;
    // The size does not depend on the pivot, so the parent's count is left alone here.
    changed();
}

void Transform::setAnchoredPosition(Vec2 position) { setPlace(Vec3(position, anchored_.z)); }

void Transform::setSizeDelta(Vec2 size) {
    if (size == sizeDelta_) return;
    sizeDelta_ = size;
    changed();
    resized();
}

Vec2 Transform::size() const {
    update();
    return size_;
}

// With a size of 180 from a delta of -20, asking for 100 sets the delta to -20 + 100 - 180 = -100,
// and 200 - 100 is 100.
void Transform::setSize(Vec2 size) { setSizeDelta(sizeDelta_ + size - this->size()); }

void Transform::stretch(float left, float bottom, float right, float top) {
    setAnchors({0, 0}, {1, 1});
    setSizeDelta({-left - right, -bottom - top});
    // Margins of 10 left and 30 right in a parent 200 wide leave 160; with the pivot at 0.5 the
    // middle lies at 90, so the position is 5 - 15 = -10 from the parent's middle.
    setAnchoredPosition(Vec2{left, bottom} * (Vec2{1, 1} - pivot_) - Vec2{right, top} * pivot_);
}

Area Transform::area() const {
    Vec2 whole = size();
    return {-(pivot_ * whole), whole};
}

Area Transform::screenArea() const {
    Area own = area();
    const Mat4& m = matrix();
    Vec2 low = m.point(own.min).xy(), high = low;
    for (Vec2 corner : {Vec2{own.max().x, own.min.y}, own.max(), Vec2{own.min.x, own.max().y}}) {
        Vec2 p = m.point(corner).xy();
        low = {std::min(low.x, p.x), std::min(low.y, p.y)};
        high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    return {low, high - low};
}

bool Transform::covers(Vec2 pixel) const {
    Vec2 seen = screenArea().size;
    // The size is tested first because a matrix scaled to nothing has no inverse for toLocal to
    // use.
    return seen.x > 0 && seen.y > 0 && area().contains(toLocal(pixel).xy());
}

void Transform::copyFrom(const Transform& other) {
    anchored_ = other.anchored_;
    rotation_ = other.rotation_;
    scale_ = other.scale_;
    anchorMin_ = other.anchorMin_;
    anchorMax_ = other.anchorMax_;
    pivot_ = other.pivot_;
    sizeDelta_ = other.sizeDelta_;
    isRect_ = other.isRect_;
    // Must follow the copy of isRect_, which decides whether a sheet is told. Sheet mark and
    // counters stay this transform's own.
    changed();
}

} // namespace engine
