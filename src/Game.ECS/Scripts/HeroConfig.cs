using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;

namespace Game.ECS.Scripts;

/// <summary>What every hero's object is made of. It comes without a body: that and the weapon are skins, which are mounted on its roots.</summary>
public sealed class HeroConfig : Component
{
    public NavigationAgent? navMeshAgent;
    public Transform bodySkinRoot;
    public Transform weaponSkinRoot;
    public Transform barricadeRoot;
    public Sprite steeredRing;
    public Transform aimCameraRoot;
    public Transform aimTarget;
    public Transform projectileSpawnPoint;
    public VirtualCamera aimCamera;
    public VirtualCamera coverCamera;
    public VirtualCamera followCamera;
    public Camera autoAimCamera;

    /// <summary>The view through a scope, for heroes whose scope stays on until it is switched off.</summary>
    public VirtualCamera zoomCamera;

    /// <summary>Where the eye is then, from the hero's feet.</summary>
    public Vector3 cameraRootPuzzleOffset;

    /// <summary>What a camera on rails keeps in its picture.</summary>
    public Transform railwayCameraTrackPoint;
}
